namespace Quorvik.Module;

/// <summary>What a search knows of one cell.</summary>
public sealed class PathNode(Cell pos)
{
    public enum State
    {
        Open,
        Closed,
        None,
    }

    public State state { get; internal set; } = State.None;

    /// <summary>The cost from the start.</summary>
    public int G { get; internal set; }

    /// <summary>The estimate of what is left.</summary>
    public int H { get; internal set; } = int.MaxValue;

    public int F { get; internal set; }

    public PathNode? parent { get; internal set; }

    public Cell pos { get; } = pos;

    public int mapchipCost { get; internal set; }

    public void Reset() => (parent, H, state, G) = (null, int.MaxValue, State.None, 0);
}
