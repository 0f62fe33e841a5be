namespace Tamsel;

/// <summary>What a fighter brings along: his author writes it down here, and the fight counts on from it.</summary>
public sealed class Lv3Unit : SceneComponent
{
    public int hp;
    public int level;
    public int attack;
    public int defense;

    /// <summary>What the other one learns from beating him.</summary>
    public int exp;

    protected override void CreateStep()
    {
        UnitParam fighter = Get<UnitParam>()!;
        (fighter.hp, fighter.hpmax, fighter.level, fighter.attack, fighter.defense, fighter.exp) = (hp, hp, level, attack, defense, exp);
    }
}
