namespace Tamsel;

/// <summary>A stone of a <see cref="StepGameController"/>. It bobs on the water and shrinks away when the hero has left it; the goal does
/// neither. It may have the states "Landed", and "Missed" for when he has reached the goal without it.</summary>
public sealed class StepGamePoint : Unit
{
    public Cell pos;
    public bool IsGoal;

    /// <summary>The picture that bobs and shrinks.</summary>
    public SceneObject step = null!;

    /// <summary>The picture is one of these.</summary>
    public List<Sprite> sprites = [];

    /// <summary>What is shown while the hero can jump to it.</summary>
    public SceneObject marker = null!;

    /// <summary>The ranges of one bob: its tilt in degrees, its depth in units, and the seconds of each half.</summary>
    public Vector2 RotZRange = new(-3, 3);
    public Vector2 YRange = new(0, -0.1f);
    public Vector2 timeRange = new(1, 3);

    private const float SinkTime = 1;

    private float tilt;
    private float depth;
    private float time;
    private float t;
    private bool isBack;

    public StepGameController controller { get; set; } = null!;

    /// <summary>Whether it is gone, or going.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Whether the hero can jump to it now.</summary>
    public bool IsActive { get; private set; }

    public override bool Detect()
    {
        if (IsActive)
        {
            controller.Select(this);
        }
        else
        {
            controller.Refuse(this);
        }

        return base.Detect();
    }

    public void SetActive(bool on) => (IsActive, marker.Active) = (on, on);

    /// <summary>Takes it off the board at once.</summary>
    public void Remove() => (IsDead, Object.Active) = (true, false);

    /// <summary>Lets it sink.</summary>
    public void Hide()
    {
        IsDead = true;
        if (!IsGoal)
        {
            StartRoutine(CoHide());
        }
    }

    /// <summary>Begins half a bob: out to a new tilt and depth, or back from there in the same time.</summary>
    public void StartFloating(bool isBack)
    {
        (this.isBack, t) = (isBack, 0);
        if (!isBack)
        {
            (tilt, depth, time) = (World.Decoration.Range(RotZRange), World.Decoration.Range(YRange), World.Decoration.Range(timeRange));
        }
    }

    protected override void StartStep()
    {
        base.StartStep();
        step.Get<SpriteRenderer>()!.Sprite = sprites[World.Decoration.Range(0, sprites.Count)];
        StartFloating(isBack: false);
    }

    protected override void FrameStep()
    {
        if (IsDead || IsGoal)
        {
            return;
        }

        t = MathF.Min(t + World.FrameTime, time);
        float share = isBack ? 1 - (t / time) : t / time;
        step.Transform.LocalPosition = new Vector3(0, depth * share, 0);
        step.Transform.LocalAngles = new Vector3(0, 0, tilt * share);
        if (t >= time)
        {
            StartFloating(!isBack);
        }
    }

    private IEnumerator CoHide()
    {
        for (float sunk = 0; sunk < SinkTime;)
        {
            sunk = MathF.Min(sunk + World.FrameTime, SinkTime);
            step.Transform.LocalScale = new Vector3(1 - (sunk / SinkTime));
            yield return null;
        }
    }
}
