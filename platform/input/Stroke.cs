using System.Numerics;

namespace Platform.Input;

/// <summary>The way of one finger over the screen.</summary>
internal sealed record Stroke(Spot Start, params IReadOnlyList<Spot> Way)
{
    /// <summary>A way that is given in units from where the finger comes down.</summary>
    public static Stroke From(Spot start, params IEnumerable<Vector2> steps) =>
        new(start, [.. steps.Select(step => new Spot(null, step) { IsFromStart = true })]);
}
