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

    // He draws breath when he has moved less than fireMoveLen in timeToStartFire.
    private const float timeToStartFire = 0.25f;
    private const float fireMoveLen = 0.25f;
    private const float ReadyTime = 1;

    private Vector3 lastPos;
    private Vector3 dirCheckLastPos;
    private float moveLen;
    private float time;

    public enum FireState
    {
        None,
        Ready,
        Breathing,
        Breathed,
    }

    public SimpleAnimationController anim => IsFlying ? flyingAnim : idleAnim;

    public FireState fireState { get; private set; }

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

        (time, moveLen, fireState) = (0, 0, FireState.None);
        lastPos = dirCheckLastPos = Transform.Position;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 pos = Transform.Position = IsIgnoreScreenRect ? AdjustPosition(point + offset + draggingOffset) : Follow(point, offset);
        moveLen += Vector3.Distance(lastPos, pos);
        lastPos = pos;
        time += World.FrameTime;
        if (MathF.Abs(pos.X - dirCheckLastPos.X) >= dirDetectLen)
        {
            Transform.LocalAngles = new Vector3(0, pos.X > dirCheckLastPos.X ? 0 : 180, 0);
            dirCheckLastPos = pos;
        }

        if (fireState == FireState.Ready && time >= ReadyTime)
        {
            BreathFire();
        }
        else if (fireState == FireState.None && time >= timeToStartFire)
        {
            if (moveLen < fireMoveLen)
            {
                fireState = FireState.Ready;
                anim.PlayAnim("FireReady", null);
            }

            (time, moveLen) = (0, 0);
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
        fireState = FireState.Breathing;
        anim.PlayAnim("Fire", Relax);
        SceneObject fire = fireTemplate.Clone(Object.Parent);
        fire.Transform.Position = firePos.Position with { Z = 0 };
        fire.Transform.LocalAngles = new Vector3(0, 0, Transform.LocalAngles.Y <= 90 ? 90 : -90);
        fire.Active = true;
        level.PlaySEInList("Fire");
    }

    private void Relax()
    {
        (time, moveLen, fireState) = (0, 0, FireState.None);
        anim.PlayAnim("Default", null);
    }
}
