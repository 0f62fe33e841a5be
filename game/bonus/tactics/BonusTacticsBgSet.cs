namespace Tamsel;

/// <summary>The land in which some tactics stages lie: its scenery is on this object, and it names its tiles and its foes.</summary>
public sealed class BonusTacticsBgSet : SceneComponent
{
    public Color bgColor;
    public List<Sprite> floorSprites = [];

    /// <summary>Those with 1 to 6 hearts.</summary>
    public List<TacticsEnemy> enemies = [];

    protected override string? Mistake => enemies.Count == TacticsEnemyData.MaxHp ? null : "a set needs a foe for each number of hearts";
}
