namespace Tamsel.Data;

/// <summary>One tile of an event's sum puzzle.</summary>
public sealed class SpSumPuzzleDataNode
{
    public Cell pos;

    /// <summary>May be negative, but not 0.</summary>
    public int num;

    /// <summary>It is lit from the start and stays so.</summary>
    public bool isFixed;

    /// <summary>Whether it is lit in the solution. The game does not read it.</summary>
    public bool isAnswer;
}
