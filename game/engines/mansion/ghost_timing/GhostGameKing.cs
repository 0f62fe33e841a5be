/*
 * Turns a button or vertical arrow key into a timed swing, published as a state that each flying
 * ghost compares with the swing he is open to.
 */
namespace Tamsel;

/// <summary>Strikes upwards or downwards at the ghosts. He needs a <see cref="NoiseDead"/> beside him.</summary>
public class GhostGameKing : SceneComponent
{
    public SimpleAnimationController anim = null!;

    /// <summary>How many seconds a swing lasts.</summary>
    public float freezeTime = 0.5f;

    private readonly ArrowKeys keys = new();

    public enum State
    {
        Idle,
        AttackUp,
        AttackDown,
    }

    public State state { get; private set; }

    public void Attack(bool isUp)
    {
        // A press during a swing is dropped, not queued: at 0.5 seconds, one made after 0.3 does
        // nothing.
        if (!GameController.Instance.level.disableInput && state == State.Idle)
        {
            StartRoutine(CoAttack(isUp));
        }
    }

    protected override void FrameStep()
    {
        // No step, or one with a sideways part, is ignored.
        if (keys.Read() is { X: 0 } step)
        {
            Attack(isUp: step.Y > 0);
        }
    }

    protected virtual IEnumerator CoAttack(bool isUp)
    {
        anim.PlayAnimSimple(isUp ? "AttackUp" : "AttackDown", isHandleInputState: false);
        state = isUp ? State.AttackUp : State.AttackDown;
        // The state holds throughout the wait, so one swing can hit several ghosts, even
        // latecomers to the zone.
        yield return freezeTime;
        anim.PlayDefault();
        // An override must also end in Idle, or Attack refuses every later swing.
        state = State.Idle;
    }
}
