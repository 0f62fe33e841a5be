/*
 * Keeps a rat's animation, sleep sign and patrol in step with one state, which SetState applies.
 * An arrow and running water end it differently: OnArrowHit sends up a flame and lets the level go
 * on, while Dead, called by FireRatPatrol, locks the input and fails the level a second later.
 */
namespace Tamsel;

/// <summary>A rat that leaves a rising flame behind when an arrow hits it. Running water on top of it fails the level.</summary>
public sealed class FireRat : ArrowTarget
{
    public FireRatFire fireTemplate = null!;
    public NoiseDead dead = null!;
    public MineDungeon dungeon = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject zzz = null!;
    public State state;

    public enum State
    {
        Idle,
        Walk,
        Sleep,
        Dead,
    }

    private PatrolCharacter patrolCharacter => field ??= Get<PatrolCharacter>()!;

    private static Level level => GameController.Instance.level;

    public void SetState(State s)
    {
        state = s;
        anim.PlayAnimSimple(s == State.Idle ? "Default" : s.ToString(), isHandleInputState: false);
        if (s == State.Dead)
        {
            dead.Dead(1, 0, isSetInactive: true);
        }

        // Only a walking rat patrols. For a dead one this also ends the water check, which would
        // call Dead again in the next frame.
        patrolCharacter.IsPausing = s != State.Walk;
        zzz.Active = s == State.Sleep;
    }

    public void WakeUp()
    {
        if (state != State.Dead)
        {
            level.PlaySEInList("Wakeup");
            SetState(State.Walk);
        }
    }

    public void Dead()
    {
        level.PlaySound("Freezing");
        SetState(State.Dead);
        level.SetInputState(false);
        GameController.Instance.DelayedAction(level.FailAndReloadLevel, 1);
    }

    protected override void StartStep() => SetState(state);

    protected override void OnArrowHit()
    {
        if (state == State.Dead)
        {
            return;
        }

        level.PlaySEInList("Fire");
        fireTemplate.Object.Clone(Object.Parent).Get<FireRatFire>()!.StartMove(Transform.Position, dungeon);
        dead.Dead(1, 0, isSetInactive: true);
        zzz.Active = false;
        // The state does not become Dead here, so a walking rat has to be halted, or it could
        // still reach water while it vanishes and fail the level.
        if (state == State.Walk)
        {
            SetState(State.Idle);
        }
    }
}
