namespace Tamsel;

/// <summary>How strong a fighter is.</summary>
public sealed class UnitParam : SceneComponent
{
    /// <summary>Whether it fights for the player.</summary>
    public bool isPlayer;
    public int hpmax = 1;
    public int hp = 1;
    public int level;

    /// <summary>What a blow takes from the other, and how much less the other's blows take.</summary>
    public int attack = 1;
    public int defense;

    /// <summary>What the hero has learnt since his last level, or what he learns from beating this one.</summary>
    public int exp;

    /// <summary>How much he must learn to leave each level, counted from level 0. It needs a number for every level that he can reach.</summary>
    public List<int> levelUpExp = [];
    public UIUnitParam uiParam = null!;

    /// <summary>Goes together with the gauge.</summary>
    public SceneObject? heartIcon;

    public bool IsDead { get; set; }

    protected override string? Mistake => uiParam is null ? "a UnitParam needs a gauge: uiParam=\"#Gauge\"" : null;

    /// <summary>Takes a blow, and tells whether it was the last.</summary>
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
