namespace Tamsel;

/// <summary>Whoever has hit points in a <see cref="KrakenBattle"/>: a fighter, or a part of the kraken.</summary>
public abstract class Combatant : SceneComponent
{
    /// <summary>Fighters count from 0, parts from 1.</summary>
    public int id;
    public UIUnitParam unitParam = null!;
    public DamageNumber damageNumber = null!;
    public int hpMax;

    public int hp { get; private set; }

    public int LostHp => hpMax - hp;

    public virtual void Damage(int val)
    {
        SetHp(hp - val);
        damageNumber.ShowDamage(val);
    }

    public void Heal(int val) => SetHp(hp + val);

    protected override void CreateStep() => hp = hpMax;

    protected override void StartStep() => SetHp(hpMax);

    private void SetHp(int value)
    {
        hp = Math.Clamp(value, 0, hpMax);
        unitParam.UpdateGauge(hp, hpMax);
    }
}
