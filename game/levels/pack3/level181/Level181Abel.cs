/*
 * Keeps Abel's state: Jump and Squat pass through Dodge, which starts a move only from Idle, while
 * Dead and Finish set their state directly.
 */
namespace Tamsel;

/// <summary>Abel does not strike his King. He jumps or ducks, one move at a time.</summary>
public sealed class Level181Abel : SceneComponent
{
    public SimpleAnimationController anim = null!;
    public State state;

    public enum State
    {
        Idle,
        Jump,
        Squat,
        Dead,
        Finish,
    }

    public void Jump() => Dodge(State.Jump);

    public void Squat() => Dodge(State.Squat);

    public void Dead()
    {
        state = State.Dead;
        anim.PlayAnim("Dead", null);
        Get<NoiseDead>()!.Dead(2, 0, false);
    }

    public void Finish() => state = State.Finish;

    private void Dodge(State move)
    {
        if (state == State.Idle)
        {
            SoundManager.Instance.PlaySE("Avoid");
            state = move;
            // The names of the enum members serve as animation names, so the two must match.
            anim.PlayAnim(move.ToString(), () =>
            {
                anim.PlayDefault();
                // A Finish set during the move is kept; otherwise he could dodge again.
                state = state == State.Finish ? state : State.Idle;
            });
        }
    }
}
