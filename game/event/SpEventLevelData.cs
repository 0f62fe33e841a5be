namespace Tamsel.Data;

/// <summary>One floor of an event: which puzzle is played there, and to which music.</summary>
public sealed class SpEventLevelData
{
    public int eventId;

    /// <summary>The number on its chip.</summary>
    public int stage;
    public int bgmIndex;
    public PuzzleType puzzleType;

    /// <summary>The id of a record of that kind.</summary>
    public int puzzleId;

    public enum PuzzleType
    {
        SumPuzzle,
        MemoryMaze,
        IceMaze,
        BalanceGame,
        TetrisPuzzle,
    }
}
