using System.Numerics;

namespace Platform.Input;

/// <summary>Where a play-through wants a finger: on a thing, on a cell of the board on it, or at a point of the world or the screen.</summary>
/// <param name="Thing">The name of the thing, or "Abel/Sword"; without one the offset is a point.</param>
/// <param name="Offset">In units, from the thing.</param>
/// <param name="Cell">Its column and row on the board.</param>
public sealed record Spot(string? Thing, Vector2 Offset = default, Vector2? Cell = null)
{
    /// <summary>Whether it counts from where the finger came down.</summary>
    internal bool IsFromStart { get; init; }

    /// <summary>Whether it counts from the middle of the screen, wherever the camera is.</summary>
    internal bool IsOfScreen { get; init; }

    internal static Spot OfScreen(Vector2 offset) => new(null, offset) { IsOfScreen = true };

    public override string ToString() => Thing is null
        ? $"{(IsOfScreen ? "screen " : "")}{Offset.X} {Offset.Y}"
        : Cell is { } cell ? $"{Thing}[{cell.X} {cell.Y}]" : Thing;
}
