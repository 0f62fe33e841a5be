namespace Tamsel.Data;

/// <summary>The board of an event's ice maze.</summary>
public sealed class SpIceMazeData
{
    public int id;

    /// <summary>Columns and rows.</summary>
    public Cell boardSize;
    public Cell playerPos;
    public List<SpIceMazeObjectData> objectData = [];

    public SpIceMazeObjectData? GetObject(Cell pos) => objectData.Find(record => record.pos == pos);
}
