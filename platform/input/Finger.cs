using System.Numerics;

namespace Platform.Input;

/// <summary>A finger that a scripted player has on the screen.</summary>
internal sealed class Finger(int number, Spot start)
{
    public int Number { get; } = number;

    /// <summary>What it was put on. Later lines of the run call it by that.</summary>
    public Spot Start { get; } = start;

    public Vector2 Pixel { get; set; }
}
