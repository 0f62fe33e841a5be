namespace Tamsel.StageEditor;

/// <summary>An entry of the editor's palette, or one that was put on a tile.</summary>
public sealed record TacticsEditUnitInfo
{
    public Type type;

    /// <summary>The type of a friend or an obstacle, or the hearts of a foe.</summary>
    public int id;

    /// <summary>The hearts that a friend takes or a foe has. For Charlotte it is the type of the friend whom she calls back.</summary>
    public int attack = 1;
    public Cell pos;

    /// <summary>What was put down later has a higher one.</summary>
    public int index;

    public enum Type
    {
        None,
        Player,
        Enemy,
        Obstacle,
        Eraser,
    }

    public bool IsPlayer => type == Type.Player;

    public bool IsPrincess => IsPlayer && Friend == TacticsPlayerData.Type.Charlotte;

    public TacticsPlayerData.Type Friend => (TacticsPlayerData.Type)id;

    public TacticsEditUnitInfo Copy() => this with { index = 0 };
}
