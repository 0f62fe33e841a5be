namespace Tamsel.Data;

/// <summary>One block of an event's block puzzle.</summary>
public sealed class SpTetrisPuzzleBlockData
{
    public Cell size;

    /// <summary>The cell of its shape that lies at its own place.</summary>
    public Cell center;

    /// <summary>Its shape, row by row from the bottom.</summary>
    public List<bool> data = [];

    /// <summary>Where it lies at first, from the middle of the board.</summary>
    public Vector2 startPos;
}
