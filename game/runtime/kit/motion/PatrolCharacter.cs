namespace Tamsel;

/// <summary>Walks a closed round of waypoints at a constant speed, facing the way it goes.</summary>
public class PatrolCharacter : SceneComponent
{
    public List<Transform> moveTargets = [];

    /// <summary>Units a second.</summary>
    public float speed = 1;

    /// <summary>Whether its picture faces left, so that the turning is reversed.</summary>
    public bool isFlip;

    /// <summary>Whether only <see cref="body"/> turns round, and not the whole object.</summary>
    public bool IsBodyFlip;
    public Transform? body;

    /// <summary>Whether it walks by local positions and not by world positions.</summary>
    public bool IsUseLocalPosition;

    private Vector3 start;
    private Vector3 target;
    private float t;
    private float time;

    public bool IsPausing { get; set; }

    /// <summary>The index of the waypoint that it walks to.</summary>
    protected int idx { get; set; }

    /// <summary>The share of the present leg that it has walked.</summary>
    private float Walked => time > 0 ? MathF.Min(t / time, 1) : 1;

    private Vector3 Place
    {
        get => IsUseLocalPosition ? Transform.LocalPosition : Transform.Position;
        set
        {
            if (IsUseLocalPosition)
            {
                Transform.LocalPosition = value;
            }
            else
            {
                Transform.Position = value;
            }
        }
    }

    /// <summary>Begins anew at the first point.</summary>
    public virtual void Reset()
    {
        idx = 0;
        Place = PlaceOf(0);
        SetTarget();
    }

    public void SetTarget()
    {
        idx = (idx + 1) % moveTargets.Count;
        (start, target, t) = (Place, PlaceOf(idx), 0);
        time = Vector3.Distance(start, target) / speed;
        Transform turned = IsBodyFlip && body is not null ? body : Transform;
        turned.Angles = turned.Angles with { Y = target.X >= start.X == isFlip ? 180 : 0 };
    }

    /// <summary>Updates the present leg after its waypoints have moved.</summary>
    public void UpdateTargetPosition() => (start, target) = (PlaceOf((idx + moveTargets.Count - 1) % moveTargets.Count), PlaceOf(idx));

    /// <summary>Goes on from where it is, and keeps the new speed from now on.</summary>
    public void ChangeSpeed(float speed)
    {
        float walked = Walked;
        this.speed = speed;
        time = Vector3.Distance(start, target) / speed;
        t = walked * time;
    }

    protected override void StartStep() => Reset();

    protected override void FrameStep()
    {
        if (IsPausing)
        {
            return;
        }

        t += World.FrameTime;
        Place = Vector3.Lerp(start, target, Walked);
        if (Walked >= 1)
        {
            SetTarget();
        }
    }

    protected virtual Vector3 PlaceOf(int index) => IsUseLocalPosition ? moveTargets[index].LocalPosition : moveTargets[index].Position;
}
