namespace Tamsel;

/// <summary>The hook that two held buttons raise and lower. It carries one <see cref="Fish"/>, and lands it at the top of its range.
/// A scene holds a FishingRaft whose line ends at the hook, the ReelButtons, the fish, and a
/// <see cref="CameraScrollController"/>. Level 125 is the example.</summary>
public class FishingHook : SceneComponent
{
    public Level125Raft raft = null!;
    public CameraScrollController cameraScrollController = null!;

    /// <summary>Where the first fish bites, and where a caught one hangs.</summary>
    public Transform bitePos = null!;

    /// <summary>Its lowest and highest local y. The highest is the surface.</summary>
    public Vector2 moveRange;

    /// <summary>Units a second, without a catch.</summary>
    public float defaultSpeed = 8;

    private bool isUpButtonOn;
    private bool isDownButtonOn;

    public Fish? CaughtFish { get; set; }

    public int CurrentSize() => CaughtFish?.fishSize ?? 0;

    public float currentSpeed() => defaultSpeed - (CaughtFish?.weight ?? 0);

    public virtual bool EnableBite() => Object.Active;

    public virtual Vector3 bitePosition() => (CaughtFish?.biteTarget ?? bitePos).Position;

    /// <summary>Called when a fish has nibbled without biting.</summary>
    public virtual void Peek(Fish fish)
    {
    }

    /// <summary>The new fish swallows the one that hung there.</summary>
    public virtual void CatchFish(Fish fish)
    {
        CaughtFish?.Object.Destroy();
        CaughtFish = fish;
        raft.CatchFish(fish);
    }

    /// <summary>Only a hook with a catch can leave the water.</summary>
    public virtual void Move(float speed)
    {
        float y = MathF.Max(Transform.LocalPosition.Y + (World.FrameTime * speed), moveRange.X);
        Transform.LocalPosition = Transform.LocalPosition with { Y = CaughtFish is null ? MathF.Min(y, moveRange.Y) : y };
    }

    /// <summary>Lands a catch that has reached the surface. In star mode, the fish with the star gives that instead.</summary>
    public virtual void CheckFishOn()
    {
        if (CaughtFish is null || Transform.LocalPosition.Y < moveRange.Y)
        {
            return;
        }

        if (GameController.Instance.level.IsStarMode && CaughtFish.HasStar)
        {
            CaughtFish.Object.GetBelow<FishStar>()!.ShowStar();
            return;
        }

        raft.FishOn(CaughtFish);
        CaughtFish.Object.Active = Object.Active = false;
    }

    public void OnPressUpButton() => isUpButtonOn = true;

    public void OnReleaseUpButton() => isUpButtonOn = false;

    public void OnPressDownButton() => isDownButtonOn = true;

    public void OnReleaseDownButton() => isDownButtonOn = false;

    protected override void StartStep() => cameraScrollController.SetTarget(Transform);

    protected override void FrameStep()
    {
        if (GameController.Instance.level.disableInput)
        {
            return;
        }

        if (isUpButtonOn)
        {
            Move(currentSpeed());
        }

        if (isDownButtonOn)
        {
            Move(-currentSpeed());
        }

        CheckFishOn();
    }
}
