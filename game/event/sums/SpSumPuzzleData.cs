namespace Tamsel.Data;

/// <summary>The board of an event's sum puzzle.</summary>
public sealed class SpSumPuzzleData
{
    public int id;

    /// <summary>Columns and rows.</summary>
    public Cell boardSize;

    /// <summary>The sum of every column and that of every row, at least 3.</summary>
    public Cell targetSum;
    public List<SpSumPuzzleDataNode> data = [];

    public SpSumPuzzleDataNode? GetNode(Cell cell) => data.Find(node => node.pos == cell);
}
