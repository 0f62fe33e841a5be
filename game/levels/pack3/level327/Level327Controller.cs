namespace Tamsel;

/// <summary>The floor of Lucifer's hall breaks from the left, faster and faster. The line at which it breaks stands still while Abel is held, and stops
/// for good once he has carried Charlotte far enough.</summary>
public sealed class Level327Controller : SceneComponent
{
    public Level327Chara chara = null!;
    public CameraScrollController scrollController = null!;
    public Transform breakingLine = null!;

    /// <summary>What trembles during the run. New pieces of floor and wall are put into it.</summary>
    public SceneObject world = null!;

    /// <summary>The line's speed at first and in the end, in units a second.</summary>
    public Vector2 SpeedRange = new(2, 3);

    /// <summary>The seconds until it has its full speed.</summary>
    public float SpeedMaxTime = 5;

    /// <summary>How far the line moves between two pieces of wall that fall.</summary>
    public Vector2 brokenWallIntervalRange = new(0, 0.2f);
    public BrokenFloor brokenWallTemplate = null!;

    /// <summary>From how high a piece of wall falls, and how far before the line.</summary>
    public Vector2 brokenWallYRange;
    public Vector2 brokenWallOffsetX = new(0, 5);

    /// <summary>The run can be won when the line has come so far, and Abel has carried Charlotte for that distance.</summary>
    public float BreakStopX = 20;
    public float RunDistanceWithCarryingToFinish = 4;
    public FadeCanvas fade = null!;
    public SceneObject gameScene = null!;

    /// <summary>The closing picture, with its <see cref="Timeline"/>.</summary>
    public SceneObject completeScene = null!;
    public Level327CompleteFinal completeFinal = null!;

    private const int OrganOfEvil = 7;
    private const int Headline = 60203;

    /// <summary>How far the line goes on behind those who fall.</summary>
    private const float FallMargin = 15;

    private float time;
    private float nextBrokenWallX;
    private bool isInit;

    public float CurrentSpeed { get; private set; }

    public bool IsPausingScroll { get; set; }

    public bool IsComplete { get; private set; }

    public bool IsStopBreaking { get; private set; }

    private static Level level => GameController.Instance.level;

    public void Init()
    {
        isInit = true;
        level.PlaySEInListLoop("Quake");
    }

    public void SetNextBrokenWall() => nextBrokenWallX = breakingLine.LocalPosition.X + World.Random.Range(brokenWallIntervalRange);

    /// <summary>The farther before the line, the higher: the pieces come down along a slope.</summary>
    public void SetBrokenWall()
    {
        float share = World.Random.Value;
        BrokenFloor wall = brokenWallTemplate.Object.Clone(world).Get<BrokenFloor>()!;
        wall.Transform.LocalPosition = breakingLine.LocalPosition with
        {
            X = breakingLine.LocalPosition.X + float.Lerp(brokenWallOffsetX.X, brokenWallOffsetX.Y, share),
            Y = float.Lerp(brokenWallYRange.X, brokenWallYRange.Y, share),
        };
        wall.Object.Active = true;
        wall.Fall();
    }

    public void StopBreaking()
    {
        world.Get<Shaker>()!.Enabled = false;
        world.Transform.LocalPosition = Vector3.Zero;
        level.StopSEInListLoop("Quake");
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved");
        IsStopBreaking = true;
    }

    protected override void StartStep()
    {
        scrollController.SetTarget(chara.Transform);
        CurrentSpeed = SpeedRange.X;
        SetNextBrokenWall();
    }

    protected override void FrameStep()
    {
        if (IsComplete || IsPausingScroll || IsStopBreaking)
        {
            return;
        }

        if (!isInit)
        {
            InputManager input = InputManager.Instance;
            if (!chara.IsRunning && (!input.IsTouching || input.IsPointerOverUIObject()))
            {
                return; // the hall can be looked at, and hints read, until the scene is touched
            }

            Init();
        }

        breakingLine.LocalPosition += Vector3.UnitX * CurrentSpeed * World.FrameTime;
        time = MathF.Min(time + World.FrameTime, SpeedMaxTime);
        CurrentSpeed = float.Lerp(SpeedRange.X, SpeedRange.Y, time / SpeedMaxTime);
        if (breakingLine.LocalPosition.X >= nextBrokenWallX)
        {
            SetBrokenWall();
            SetNextBrokenWall();
        }

        if (chara.IsFalling)
        {
            IsStopBreaking = breakingLine.Position.X >= chara.Transform.Position.X + FallMargin;
        }
        else if (breakingLine.LocalPosition.X >= BreakStopX && chara.RunDistanceWithCarrying >= RunDistanceWithCarryingToFinish)
        {
            StopBreaking();
            StartRoutine(CoFinish());
        }
    }

    private IEnumerator CoFinish()
    {
        yield return 0.5f;
        if (!chara.IsFalling)
        {
            level.SetInputState(false);
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE("Solved2");
            chara.Complete();
            yield return CoComplete();
        }
    }

    private IEnumerator CoComplete()
    {
        IsComplete = true;
        yield return fade.CoFadeOut(1);
        (gameScene.Active, completeScene.Active) = (false, true);
        scrollController.RemoveTarget();
        level.ResetCamera();
        fade.FadeIn(1);
        SoundManager.Instance.PlayBGM(OrganOfEvil);
        yield return GameController.Instance.CoPlayDirector(completeScene.Get<Timeline>()!, null);
        (completeScene.Active, completeFinal.Object.Active) = (false, true);
        yield return completeFinal.CoPlay();
        level.CompleteDark(Headline);
    }
}
