namespace Tamsel.Data;

/// <summary>What stands on one cell of an event's ice maze.</summary>
public sealed class SpIceMazeObjectData
{
    public Cell pos;
    public IceMazeObject.Type type;
}
