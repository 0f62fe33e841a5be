namespace Tamsel;

/// <summary>One step of a <see cref="GridMemoryGame"/>: the cells that are pressed together.</summary>
public sealed class GridMemoryNode
{
    public List<Cell> poses = [];
}
