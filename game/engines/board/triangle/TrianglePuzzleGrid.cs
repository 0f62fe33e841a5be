namespace Tamsel;

/// <summary>A spot of a <see cref="TrianglePuzzle"/>.</summary>
public sealed class TrianglePuzzleGrid : SceneComponent
{
    /// <summary>Whether a piece stands on it in the solution.</summary>
    public bool IsAnswer;
}
