namespace Tamsel;

/// <summary>How strong a fighter is.</summary>
public sealed class UnitParam : SceneComponent
{
    /// <summary>Whether it fights for the player.</summary>
    public bool isPlayer;
    public int hpmax = 1;
    public int hp = 1;
    public int level;

    /// <summary>The damage of a blow is the striker's attack less the other's defense.</summary>
    public int attack = 1;
    public int defense;

    /// <summary>For the hero, his experience since his last level; for an enemy, the experience that beating him gives.</summary>
    public int exp;

    /// <summary>The experience needed to leave each level, from level 0 on. It needs a number for every level that he can reach.</summary>
    public List<int> levelUpExp = [];
    public UIUnitParam uiParam = null!;

    /// <summary>Is hidden together with the gauge.</summary>
    public SceneObject? heartIcon;

    public bool IsDead { get; set; }

    protected override string? Mistake => uiParam is null ? "a UnitParam needs a gauge: uiParam=\"#Gauge\"" : null;

    /// <summary>Takes the damage, and returns whether no life is left.</summary>
    public bool Damage(int damage)
    {
        hp = Math.Max(0, hp - Math.Max(0, damage));
        uiParam.UpdateGauge(hp, hpmax);
        return hp <= 0;
    }

    public void Levelup()
    {
        hp = hpmax += 2;
        level++;
        attack += 2;
        defense++;
        uiParam.SetLevel(level);
        uiParam.UpdateGauge(hp, hpmax);
        uiParam.UpdateExpGauge(0, levelUpExp[level]);
        uiParam.ShowLevelupPop();
    }

    public void HideUI()
    {
        uiParam.Object.Active = false;
        heartIcon?.Active = false;
    }

    protected override void StartStep() => uiParam.SetLevel(level);
}
