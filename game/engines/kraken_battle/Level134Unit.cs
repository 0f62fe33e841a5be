using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A fighter of a <see cref="KrakenBattle"/>.</summary>
public sealed class Level134Unit : Combatant
{
    private const float FlightTime = 0.25f;

    /// <summary>His figure, which plays "Attack" and "Damaged".</summary>
    public SimpleAnimationController anim = null!;
    public SceneObject hitEffect = null!;
    public Sound hitSound = null!;

    /// <summary>Shown while it is his turn.</summary>
    public SceneObject selecter = null!;

    /// <summary>The seconds from the order to the blow, and to the end of his turn.</summary>
    public float effectDelay;
    public float attackTime;

    /// <summary>What his blow takes from each part, in the order of their ids.</summary>
    public List<int> defaultDamages = [10, 10, 10];

    /// <summary>What he shoots or throws, drawn flying to the right. Without one, he leaps at the part himself.</summary>
    public SceneObject? missile;

    /// <summary>His thought of the turret, which he has with <see cref="weakHp"/> hit points or fewer.</summary>
    public SceneObject wish = null!;
    public int weakHp;

    public void Select(bool on) => selecter.Active = on;

    public void ShowWish(bool isCastleFree) => wish.Active = isCastleFree && hp <= weakHp;

    public void Attack(Level134Target target) => StartRoutine(CoAttack(target));

    public void OnAttackEnd() => anim.PlayDefault();

    public override void Damage(int val)
    {
        base.Damage(val);
        anim.PlayAnim("Damaged", hp > 0 ? anim.PlayDefault : null);
    }

    public void Dead() => Object.Active = false;

    private IEnumerator CoAttack(Level134Target target)
    {
        anim.PlayAnim("Attack", OnAttackEnd);
        Transform flyer = missile?.Transform ?? anim.Transform;
        (Vector3 home, Vector3 goal) = (flyer.Position, target.Transform.Position);
        yield return effectDelay - FlightTime;
        missile?.Active = true;
        missile?.Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(goal.Y - home.Y, goal.X - home.X)));
        yield return Tween.Over(FlightTime, t => flyer.Position = Vector3.Lerp(home, goal, t));

        missile?.Active = false;
        GameController.Instance.ShowParticle(hitEffect, goal);
        GameController.Instance.SoundAndVibration(hitSound, Vibration.Mode.Pop);
        target.Damage(defaultDamages[target.id - 1]);
        yield return Tween.Over(FlightTime, t => flyer.Position = Vector3.Lerp(goal, home, t * t));
        flyer.Position = home;
    }
}
