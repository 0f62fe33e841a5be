namespace Tamsel;

/// <summary>An enemy that is one figure with the states "Move" and "Dead", and "Threat" for the last row.</summary>
public class BonusDefenseGameEnemy : DefenseGameEnemy
{
    public SimpleAnimationController? anim;

    protected override void SetSprite(bool isMove) => anim?.PlayAnimSimple(isMove ? "Move" : pos.Y <= 0 ? "Threat" : "Default", false);

    protected override void Dead()
    {
        anim?.PlayAnimSimple("Dead", false);
        base.Dead();
    }
}
