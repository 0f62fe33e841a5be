namespace Tamsel;

/// <summary>An archer. The player pulls back from him and lets go: the arrow flies the other way, the faster the longer the pull.</summary>
public class BowController : Unit
{
    private const float FULL_LENGTH = 4;
    private const float StartDistance = 5;

    /// <summary>How far to one side he is pulled before he turns round to shoot to the other.</summary>
    private const float TurnLength = 0.5f;

    /// <summary>What shows the aim while the bow is drawn.</summary>
    public SceneObject view = null!;

    /// <summary>The part of the aim that turns in the direction of the shot.</summary>
    public Transform arrowTransform = null!;

    /// <summary>The part of the aim whose width shows the power.</summary>
    public Transform maskTarnsform = null!;

    /// <summary>Plays "ShootIdle", "Shoot" and "Default".</summary>
    public SimpleAnimationController archerAnim = null!;

    /// <summary>Shows how to pull, after a mere tap.</summary>
    public SceneObject? pullHint;

    /// <summary>Left out only by those who throw something else.</summary>
    public Arrow? arrowTemplate;

    /// <summary>The speed of an arrow from a fully drawn bow, and the least speed at which one is shot.</summary>
    public float arrowPower = 10;
    public float minPower = 1;

    /// <summary>Whether he refuses to shoot in some directions. Each range is in degrees from 0 to 360, including its start and not its
    /// end.</summary>
    public bool isRestrictAngle;
    public List<Vector2> restrictAngleRanges = [];

    /// <summary>Whether arrows get <see cref="arrowScale"/> in place of their template's scale.</summary>
    public bool isArrowScaleSet;
    public float arrowScale = 1;

    /// <summary>Whether arrows appear <see cref="startDistance"/> units from him in place of the usual 5.</summary>
    public bool isSetStartDistance;
    public float startDistance = StartDistance;

    /// <summary>Called after each shot.</summary>
    public Action? onShootCallback { get; set; }

    /// <summary>Whether shooting is switched off. Setting it lowers a drawn bow.</summary>
    public bool DisableShoot
    {
        get;
        set
        {
            field = value;
            view.Active = false;
            PlayArcher("Default");
        }
    }

    public bool IsDragging => view.Active;

    /// <summary>Where the finger began to pull.</summary>
    protected Vector3 startPoint { get; set; }

    /// <summary>The pull, from the finger to <see cref="startPoint"/>: the direction of the shot.</summary>
    protected Vector3 v { get; set; }

    /// <summary>The power of the pull, from 0 to 1.</summary>
    protected float pw { get; set; }

    /// <summary>A pause breaks the pull off, and so does a second finger: who zooms over the archer does not mean to shoot. Only where each
    /// finger drags something of its own may another one be down.</summary>
    protected bool IsBrokenOff => level.IsPausing || (InputManager.Instance.IsMultiTouch && level is not MultiTouchLevel);

    /// <summary>How far the bow is drawn, from 0 to 1.</summary>
    public float CurrentPower() => IsDragging ? pw : 0;

    public void SetShootCallback(Action? callback) => onShootCallback = callback;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        ShowPullHint(false);
        if (!DisableShoot)
        {
            (startPoint, v, pw) = (point, Vector3.Zero, 0);
            view.Active = true;
            PlayArcher("ShootIdle");
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (DisableShoot)
        {
            return true;
        }

        v = startPoint - point;
        pw = MathF.Min(v.Length() / FULL_LENGTH, 1);
        if (MathF.Abs(v.X) > TurnLength)
        {
            Transform archer = archerAnim.Transform;
            archer.Angles = archer.Angles with { Y = v.X < 0 ? 180 : 0 };
        }

        if (v.Direction() != Vector3.Zero)
        {
            arrowTransform.Angles = new Vector3(0, 0, Angle());
            maskTarnsform.LocalScale = new Vector3(pw, 1, 1);
        }

        return IsBrokenOff;
    }

    /// <summary>Shoots, unless the pull is too weak or refused, or it was broken off.</summary>
    public override void EndDrag()
    {
        view.Active = false;
        if (pw * arrowPower < minPower || DisableShoot || IsRestricted() || IsBrokenOff)
        {
            PlayArcher("Default");
            ShowPullHint(pw * arrowPower < minPower && !DisableShoot && !IsBrokenOff);
            return;
        }

        PlayArcher("Shoot");
        Shoot(v.Direction());
        onShootCallback?.Invoke();
    }

    public float Degree0To360(float degree) => degree % 360 < 0 ? (degree % 360) + 360 : degree % 360;

    /// <summary>Lowers the bow without a shot when the input is locked.</summary>
    protected override void FrameStep()
    {
        if (IsDragging && level.disableInput)
        {
            view.Active = false;
            PlayArcher("Default");
        }
    }

    protected virtual void Shoot(Vector3 way) => ShootArrow(way);

    protected Arrow ShootArrow(Vector3 way)
    {
        Arrow arrow = arrowTemplate!.Object.Clone(level.Object).Get<Arrow>()!;
        arrow.Transform.Position = Transform.Position + (way * (isSetStartDistance ? startDistance : StartDistance));
        if (isArrowScaleSet)
        {
            arrow.Transform.LocalScale = new Vector3(arrowScale);
        }

        arrow.Shoot(new Vector2(way.X, way.Y) * pw * arrowPower);
        return arrow;
    }

    protected bool IsRestricted()
    {
        float angle = Degree0To360(Angle());
        return isRestrictAngle && restrictAngleRanges.Exists(range => range.X <= angle && angle < range.Y);
    }

    protected void PlayArcher(string state) => archerAnim.PlayAnimSimple(state, isHandleInputState: false);

    private void ShowPullHint(bool on) => pullHint?.Active = on;

    private float Angle() => float.RadiansToDegrees(MathF.Atan2(v.Y, v.X));
}
