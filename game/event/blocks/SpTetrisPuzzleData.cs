namespace Tamsel.Data;

/// <summary>The outline and the blocks of an event's block puzzle.</summary>
public sealed class SpTetrisPuzzleData
{
    public int id;

    /// <summary>Columns and rows.</summary>
    public Cell boardSize;

    /// <summary>Which cells are to be filled, row by row from the bottom.</summary>
    public List<bool> tiles = [];
    public List<SpTetrisPuzzleBlockData> blocks = [];
}
