namespace Tamsel;

/// <summary>Charlotte with her sword. A swing needs a moment to land, and she needs another before the next.</summary>
public sealed class Level260Princess : SceneComponent
{
    public SimpleAnimationController anim = null!;

    /// <summary>Seconds from the end of a blow until she can swing again.</summary>
    public float freezeTime = 0.5f;
    public BoxCollider attackZone = null!;

    /// <summary>The demon's weapon must not get so far.</summary>
    public Transform gameOverPoint = null!;
    public NoiseDead dead = null!;

    private bool isWindingUp;

    public enum State
    {
        Idle,
        AttackWait,
        Attack,
        Dead,
        Finish,
    }

    public State state { get; private set; }

    public void Attack()
    {
        if (state == State.Idle && !isWindingUp)
        {
            StartRoutine(CoAttack());
        }
    }

    public void SetDead()
    {
        StopAllRoutines();
        state = State.Dead;
        dead.Dead(1, 0, false);
    }

    public void Finish()
    {
        StopAllRoutines();
        state = State.Finish;
    }

    private IEnumerator CoAttack()
    {
        isWindingUp = true;
        anim.PlayAnimSimple("Attack");
        yield return 0.25f;

        GameController.Instance.level.PlaySEInList("Swing");
        (state, isWindingUp) = (State.Attack, false);
        yield return 0.5f;

        anim.PlayDefault();
        state = State.AttackWait;
        yield return freezeTime;
        state = State.Idle;
    }
}
