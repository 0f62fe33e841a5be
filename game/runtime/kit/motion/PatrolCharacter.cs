namespace Tamsel;

/// <summary>Walks from point to point, back to the first one and on, and looks where it goes.</summary>
public class PatrolCharacter : SceneComponent
{
    public List<Transform> moveTargets = [];

    /// <summary>Units a second.</summary>
    public float speed = 1;

    /// <summary>Whether it looks the other way.</summary>
    public bool isFlip;

    /// <summary>Whether only its body turns round, and what that is.</summary>
    public bool IsBodyFlip;
    public Transform? body;

    /// <summary>Whether the points are places in its own parent.</summary>
    public bool IsUseLocalPosition;

    private Vector3 start;
    private Vector3 target;
    private float t;
    private float time;

    public bool IsPausing { get; set; }

    /// <summary>The point to which it goes.</summary>
    protected int idx { get; set; }

    /// <summary>How much of the way to that point it has gone.</summary>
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

    /// <summary>Goes on between the same points when they have been moved.</summary>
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
