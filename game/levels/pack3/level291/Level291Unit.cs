namespace Tamsel;

/// <summary>Slides with the tilt of the world, and past the left end of its ledge tumbles out of the picture.</summary>
public class Level291Unit : SceneComponent
{
    public GyroController gyro = null!;

    /// <summary>The point where it falls and its right limit, both measured from where it starts.</summary>
    public Vector2 moveLen;
    public float fallingSpeed = 5;
    public Vector3 fallingOffset;
    public SceneObject? idleUnit;
    public SceneObject? fallingUnit;
    public SceneObject? shadow;

    /// <summary>Shown while he slides to the edge.</summary>
    public SceneObject? wish;
    public Level291Controller controller = null!;

    private const float deadX = -20;
    private const float LeastTilt = 0.2f;
    private const float SlidePerFrame = 0.01f;
    private const float SpeedUpPerFrame = 1.01f;
    private const float DegreesPerSecond = 350;

    private Level291DragAndDropUnit? dUnit;
    private Vector3 defaultPos;

    public bool IsFalling { get; protected set; }

    public bool IsFallEnd { get; protected set; }

    protected static Level level => GameController.Instance.level;

    protected virtual void StartFalling()
    {
        if (dUnit is not null)
        {
            // Caught in mid-fall, he would count as safe and the level be won with the king asleep.
            dUnit.IsInactive = true;
            if (!controller.IsFallingUnit())
            {
                level.PlaySEInList("Fall");
            }
        }

        IsFalling = true;
        idleUnit?.Active = false;
        shadow?.Active = false;
        fallingUnit?.Active = true;
        Transform.LocalPosition += fallingOffset;
        controller.StartCheckComplete();
    }

    protected virtual void UpdateFalling()
    {
        if (IsFallEnd)
        {
            return;
        }

        Transform.Position -= Vector3.UnitX * fallingSpeed * World.FrameTime;
        fallingSpeed *= World.Growth(SpeedUpPerFrame);
        Transform.LocalAngles += Vector3.UnitZ * (Transform.LocalAngles.Y >= 90 ? -DegreesPerSecond : DegreesPerSecond) * World.FrameTime;
        IsFallEnd = Transform.Position.X <= deadX;
        Object.Active = !IsFallEnd;
    }

    protected override void StartStep() => (defaultPos, dUnit) = (Transform.LocalPosition, Get<Level291DragAndDropUnit>());

    protected override void FrameStep()
    {
        if (IsFalling)
        {
            UpdateFalling();
            return;
        }

        float tilt = level.disableInput || dUnit is { IsDragging: true } ? 0 : gyro.Acceleration.X;
        if (MathF.Abs(tilt) < LeastTilt)
        {
            return;
        }

        float edge = defaultPos.X + moveLen.X;
        float x = Math.Clamp(Transform.LocalPosition.X + (tilt * SlidePerFrame), edge, defaultPos.X + moveLen.Y);
        Transform.LocalPosition = Transform.LocalPosition with { X = x };
        wish?.Active = x < defaultPos.X;
        if (x <= edge)
        {
            StartFalling();
        }
    }
}
