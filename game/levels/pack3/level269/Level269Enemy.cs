using Quorvik.UI;

namespace Tamsel;

/// <summary>A crow that guards a door against everybody whose number is not larger than its own.</summary>
public sealed class Level269Enemy : SceneComponent
{
    public int power;
    public AnimationNumber animNum = null!;

    /// <summary>Where Pepe stands for the fight, and which way he looks.</summary>
    public Transform playerPos = null!;
    public Crow crow = null!;

    public bool IsDead { get; private set; }

    public void Dead()
    {
        (IsDead, animNum.Object.Active) = (true, false);
        crow.Dead(1);
    }

    protected override void StartStep() => animNum.SetNumber(power, anim: false);
}
