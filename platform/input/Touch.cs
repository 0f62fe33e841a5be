using System.Numerics;

namespace Platform.Input;

/// <summary>One finger on the screen in this frame.</summary>
/// <param name="Id">Its number, as long as it stays down.</param>
/// <param name="Phase">What it does.</param>
/// <param name="Position">Where it is, in pixels from the lower left corner.</param>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position)
{
    /// <summary>Whether it has just left the screen.</summary>
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Canceled;
}
