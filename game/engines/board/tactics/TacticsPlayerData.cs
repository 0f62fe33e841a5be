namespace Tamsel;

/// <summary>A friend of a tactics stage, in the reserve or on a tile.</summary>
public sealed record TacticsPlayerData
{
    public Type type;

    /// <summary>The hearts he takes from each foe in reach. For Charlotte it is the type of the friend whom the solution calls back.</summary>
    public int attack = 1;

    /// <summary>How many of his type the solution uses. The game offers one.</summary>
    public int num = 1;
    public Cell pos = GameBoard.OffBoard;

    /// <summary>Which of the <see cref="num"/> copies he is.</summary>
    public int index;

    /// <summary>The step in which he was last put down, or 0.</summary>
    public int turn;

    public enum Type
    {
        Abel = 1,
        Patrick,
        Gordon,
        Simon,
        Pepe,
        Charlotte,
    }

    public bool IsDown => pos != GameBoard.OffBoard;

    public bool IsPrincess => type == Type.Charlotte;

    public TacticsPlayerData Copy() => this with { };
}
