namespace Tamsel;

/// <summary>The small dragon as a thing to drag: he flies, turns the way he is moved, and breathes fire when he is held still.
/// The template GilLooks has his looks, and GilBreath his fire.</summary>
public class Gil : DragAndDropUnit
{
    /// <summary>His two looks.</summary>
    public SceneObject idle = null!;
    public SceneObject flying = null!;

    /// <summary>His breath, drawn pointing down. A copy is put at <see cref="firePos"/>.</summary>
    public SceneObject fireTemplate = null!;
    public Transform firePos = null!;
    public NoiseDead dead = null!;

    /// <summary>Whether he may leave the screen.</summary>
    public bool IsIgnoreScreenRect;
    public SimpleAnimationController idleAnim = null!;

    /// <summary>Has the states "FireReady" and "Fire".</summary>
    public SimpleAnimationController flyingAnim = null!;
    public bool IsFlying;

    /// <summary>How far he is moved sideways before he turns.</summary>
    public float dirDetectLen = 0.1f;

    private readonly FireBreath breath = new();
    private Vector3 dirCheckLastPos;
    private bool isBreathing;

    public enum FireState
    {
        None,
        Ready,
        Breathing,
        Breathed,
    }

    public SimpleAnimationController anim => IsFlying ? flyingAnim : idleAnim;

    public FireState fireState => isBreathing ? FireState.Breathing : breath.IsReady ? FireState.Ready : FireState.None;

    protected override bool IsRoaming => IsIgnoreScreenRect;

    public override void Init(Level level)
    {
        base.Init(level);
        if (IsFlying)
        {
            SetFlying();
        }
        else
        {
            SetStand();
        }
    }

    public void SetStand() => (idle.Active, flying.Active, IsFlying) = (true, false, false);

    public void SetFlying()
    {
        (idle.Active, flying.Active, IsFlying) = (false, true, true);
        level.PlaySEInList("Wing");
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!IsFlying)
        {
            SetFlying();
        }

        dirCheckLastPos = Transform.Position;
        TakeBreath();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Vector3 pos = Transform.Position;
        if (MathF.Abs(pos.X - dirCheckLastPos.X) >= dirDetectLen)
        {
            Transform.LocalAngles = new Vector3(0, pos.X > dirCheckLastPos.X ? 0 : 180, 0);
            dirCheckLastPos = pos;
        }

        if (!isBreathing && breath.IsDue(pos, anim))
        {
            BreathFire();
        }

        return false;
    }

    public override void EndDrag()
    {
        Relax();
        base.EndDrag();
    }

    public void BreathFire()
    {
        isBreathing = true;
        anim.PlayAnim("Fire", Relax);
        FireBreath.Blow(this, fireTemplate, firePos);
    }

    private void Relax()
    {
        TakeBreath();
        anim.PlayAnim("Default", null);
    }

    private void TakeBreath()
    {
        isBreathing = false;
        breath.Begin(Transform.Position);
    }
}
