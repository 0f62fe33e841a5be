namespace Quorvik.Module;

/// <summary>What it costs to leave a cell with this chip. A negative cost makes it impassable.</summary>
public sealed class MapchipCost
{
    public int id;
    public int cost;
}
