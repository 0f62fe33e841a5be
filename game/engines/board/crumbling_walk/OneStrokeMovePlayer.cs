/*
 * Shows the king in one of two pictures, which are swapped together with HasSword. The puzzle arms
 * him on a sword's tile, and a strike ends with EndAttack, which takes the sword away again.
 * StartMove and EndMove enclose each walk.
 */
namespace Tamsel;

/// <summary>The king of the <see cref="OneStrokeMovePuzzle"/>, in two pictures. The unarmed one has the state "Walk", the armed one "AttackIdle"
/// and "AttackDown".</summary>
public class OneStrokeMovePlayer : SceneComponent
{
    public Cell pos;
    public NoiseDead dead = null!;
    public SceneObject shadow = null!;
    public SimpleAnimationController animAttack = null!;
    public SimpleAnimationController animCoward = null!;
    public SceneObject kingCoward = null!;
    public SceneObject kingAttack = null!;

    public bool HasSword { get; private set; }

    public void SetSword()
    {
        Arm(true);
        animAttack.PlayAnimSimple("AttackIdle");
    }

    public virtual void Attack() => animAttack.PlayAnimSimple("AttackDown");

    public void EndAttack()
    {
        // The armed picture is reset before Arm hides it, the unarmed one after Arm has shown it.
        animAttack.PlayDefault();
        Arm(false);
        animCoward.PlayDefault();
    }

    public void StartMove()
    {
        // An armed king glides without "Walk", as the picture that has it is hidden.
        if (!HasSword)
        {
            animCoward.PlayAnimSimple("Walk");
        }
    }

    public void EndMove()
    {
        if (!HasSword)
        {
            animCoward.PlayDefault();
        }
    }

    public void Dead(float time)
    {
        shadow.Active = false;
        dead.Dead(time, 0, isSetInactive: false);
    }

    /// <param name="way">Below 0 he turns left, above 0 right.</param>
    public void Face(int way)
    {
        // A step from X 2 to X 3 gives 1 and turns him to 180; a vertical step gives 0 and keeps
        // his facing.
        if (way != 0)
        {
            Transform.LocalAngles = Transform.LocalAngles with { Y = way > 0 ? 180 : 0 };
        }
    }

    private void Arm(bool isArmed) => (HasSword, kingAttack.Active, kingCoward.Active) = (isArmed, isArmed, !isArmed);
}
