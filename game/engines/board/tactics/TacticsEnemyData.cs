namespace Tamsel;

/// <summary>A foe on a tile of a tactics board.</summary>
public sealed record TacticsEnemyData
{
    /// <summary>The hearts of the largest foe.</summary>
    public const int MaxHp = 6;

    public Cell pos;

    /// <summary>The hearts he has left.</summary>
    public int hp = 1;

    /// <summary>His kind, which is also the number of hearts he begins with.</summary>
    public int id;

    public static TacticsEnemyData Fresh(Cell pos, int hearts) => new() { pos = pos, hp = hearts, id = hearts };

    public TacticsEnemyData Copy() => this with { };
}
