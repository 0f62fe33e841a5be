/*
 * Runs the King's side of the duel as a small state machine that callers watch through state.
 * AimAndAttack enters Aim and starts CoAim, which turns the head, holds the ready pose and hands
 * over to Attack. When the attack clip ends, state returns to Idle and the next blow can be
 * ordered. Down and AttackFinish end the duel, and both lead to Finish.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The King looks where he will strike. As a devil he strikes the other way.</summary>
public sealed class Level181King : SceneComponent
{
    public SimpleAnimationController anim = null!;
    public SceneObject head = null!;

    /// <summary>The turns of his head, in degrees.</summary>
    public float defaultRotZ;
    public float upRotZ;
    public float downRotZ;
    public Sound attackSound = null!;

    /// <summary>The line of his look, shown while he aims.</summary>
    public SceneObject gaze = null!;

    /// <summary>What grows on him when he turns into a devil.</summary>
    public List<SceneObject> devilParts = [];

    private bool isDevil;

    public enum State
    {
        Idle,
        Aim,
        AttackUp,
        AttackDown,
        Down,
        Finish,
    }

    public State state { get; private set; }

    public void AimAndAttack(bool isUp, float time)
    {
        // Set before the routine starts, so a caller that waits for Idle does not take the blow as
        // already over.
        state = State.Aim;
        StartRoutine(CoAim(isUp, time));
    }

    public void StartDevil()
    {
        isDevil = true;
        devilParts.ForEach(part => part.Active = true);
        SoundManager.Instance.PlaySE("Shock");
        anim.PlayAnim("IdleDevil", null);
    }

    public void Down()
    {
        SoundManager.Instance.PlaySE("Solved");
        devilParts.ForEach(part => part.Active = false);
        state = State.Down;
        anim.PlayAnim("Down", () => state = State.Finish);
    }

    public void AttackFinish()
    {
        StopAllRoutines();
        state = State.Finish;
    }

    private IEnumerator CoAim(bool isUp, float time)
    {
        gaze.Active = true;
        yield return GameController.Instance.CoTimeAction(time, t => TurnHead(float.Lerp(defaultRotZ, isUp ? upRotZ : downRotZ, float.Min(t, 1))));
        anim.PlayAnim(Pose("Ready", isUp), null);
        // With a time of 1.5 the head turns for 1.5 seconds and the pose holds for 0.75, so the
        // blow starts after about 2.25.
        yield return time * 0.5f;
        gaze.Active = false;
        TurnHead(defaultRotZ);
        // Gaze and ready pose followed isUp; a devil flips it here, so true ^ true gives
        // AttackDown.
        Attack(isUp ^ isDevil);
    }

    private void Attack(bool isUp)
    {
        state = isUp ? State.AttackUp : State.AttackDown;
        SoundManager.Instance.PlaySE(attackSound);
        anim.PlayAnim(Pose("Attack", isUp), () =>
        {
            // A clip that ends after AttackFinish must not bring the King back to Idle.
            if (state != State.Finish)
            {
                anim.PlayAnim(isDevil ? "IdleDevil" : "Default", null);
                state = State.Idle;
            }
        });
    }

    private string Pose(string move, bool isUp) => move + (isUp ? "Up" : "Down") + (isDevil ? "Devil" : "");

    private void TurnHead(float degrees) => head.Transform.LocalAngles = new Vector3(0, 0, degrees);
}
