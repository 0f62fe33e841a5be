namespace Tamsel;

/// <summary>Lucifer above the castle. He throws meteors from his eye as long as that is open. A blow closes it for a while, and when it opens again
/// he strikes at the castle.</summary>
public sealed class FinalLucifer : SceneComponent
{
    public Level329Controller controller = null!;
    public Transform eyePosition = null!;
    public FinalLuciferMeteo meteoTemplate = null!;

    /// <summary>Shown where a meteor hits the castle.</summary>
    public SceneObject meteoInpactTemplate = null!;

    /// <summary>Plays "Default", "Attack", "Damage", "DamageIdle", "DamageCloseEye" and "Dead".</summary>
    public SimpleAnimationController anim = null!;

    /// <summary>Glows in the eye while a meteor is on its way.</summary>
    public SceneObject eyeLight = null!;

    private const float EyeClosingTime = 2.5f;

    public enum State
    {
        Idle,
        Attack,
        Damaged,
        CloseEye,
    }

    public State state { get; private set; }

    /// <summary>Whether a closed eye stays closed for now.</summary>
    public bool IsPausingOpenEye { get; set; }

    private bool CanThrow => state is State.Idle or State.Attack;

    /// <summary>Strikes at the castle, unless he is busy.</summary>
    public void Attack()
    {
        if (state == State.Idle)
        {
            StartRoutine(CoAttack());
        }
    }

    /// <summary>Throws a meteor at a thing, if his eye is open. The numbers are those of <see cref="FinalLuciferMeteo.CoUpdate"/>.</summary>
    public void StartMeteoAttack(Transform target, float mx, float time, float scale)
    {
        if (CanThrow)
        {
            FinalLuciferMeteo meteo = meteoTemplate.Object.Clone().Get<FinalLuciferMeteo>()!;
            meteo.Object.Active = true;
            meteo.StartRoutine(meteo.CoUpdate(eyePosition.Position, target, mx, time, scale));
            StartRoutine(CoHighlightEye(time));
        }
    }

    /// <summary>Beats him: he throws nothing more.</summary>
    public void Damage()
    {
        Interrupt(State.Damaged);
        anim.PlayAnim("Damage", () => anim.PlayAnimSimple("DamageIdle", isHandleInputState: false));
    }

    public void CloseEye()
    {
        Interrupt(State.CloseEye);
        StartRoutine(CoCloseEye());
    }

    public void Dead()
    {
        anim.PlayAnimSimple("Dead", isHandleInputState: false);
        Get<NoiseDead>()!.Dead(3, 1, isSetInactive: false);
    }

    private void Interrupt(State next)
    {
        StopAllRoutines();
        eyeLight.Active = false;
        state = next;
    }

    private IEnumerator CoAttack()
    {
        Level level = GameController.Instance.level;
        Transform target = controller.castleAttackPoints[0];
        state = State.Attack;
        anim.PlayAnim("Attack", anim.PlayDefault);
        level.PlaySEInList("LuciferVoice1");
        yield return 0.1f;
        StartMeteoAttack(target, -7, 1, 3);
        yield return 1f;
        GameController.Instance.ShowParticle(meteoInpactTemplate, target.Position);
        controller.castleShake.StartShake(1, 0.1f);
        level.PlaySEInList("Explosion");
        state = State.Idle;
    }

    private IEnumerator CoCloseEye()
    {
        anim.PlayAnim("DamageCloseEye", null);
        GameController.Instance.level.PlaySEInList("LuciferVoiceDamage");
        for (float remaining = EyeClosingTime; remaining > 0;)
        {
            remaining -= IsPausingOpenEye ? 0 : World.FrameTime;
            yield return null;
        }

        StartRoutine(CoAttack());
    }

    private IEnumerator CoHighlightEye(float time)
    {
        eyeLight.Active = true;
        yield return time;
        eyeLight.Active = false;
    }
}
