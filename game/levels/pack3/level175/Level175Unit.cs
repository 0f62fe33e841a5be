namespace Tamsel;

/// <summary>An onlooker on roller skates. He rolls when the world tilts, unless a finger holds him, and too far to the left he flies off.</summary>
public class Level175Unit : Unit
{
    /// <summary>How far from his start he can roll: to the left before he falls, and to the right.</summary>
    public float minMoveLen = -1.5f;
    public float maxMoveLen;

    /// <summary>Units a second at the start of the fall.</summary>
    public float fallingSpeed = 10;
    public GyroController gyroController = null!;

    private const float deadX = -30;
    private const float LeastTilt = 0.2f;
    private const float RollPerFrame = 0.04f;
    private const float SpeedUpPerFrame = 1.01f;
    private const float DegreesPerSecond = 350;

    private float startX;
    private bool isHolding;

    public bool IsFalling { get; private set; }

    public bool IsDead { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        startX = Transform.Position.X;
    }

    public override void StartDrag(Vector3 point, Vector3 offset) => isHolding = true;

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag()
    {
        isHolding = false;
        Detect();
    }

    public virtual void StartFalling()
    {
        IsFalling = true;
        PlayAnimIfAny("Fall");
        PlaySound("Fall");
    }

    protected override void FrameStep()
    {
        if (IsDead || level.IsComplete)
        {
            return;
        }

        if (IsFalling)
        {
            Fall();
        }
        else if (!isHolding)
        {
            Roll(gyroController.Acceleration.X);
        }
    }

    private void Fall()
    {
        Transform.Position -= Vector3.UnitX * fallingSpeed * World.FrameTime;
        fallingSpeed *= World.Growth(SpeedUpPerFrame);
        Transform.LocalAngles += Vector3.UnitZ * DegreesPerSecond * World.FrameTime;
        IsDead = Transform.Position.X <= deadX;
    }

    private void Roll(float tilt)
    {
        if (MathF.Abs(tilt) >= LeastTilt)
        {
            Transform.Position = Transform.Position with { X = MathF.Min(Transform.Position.X + (tilt * RollPerFrame), startX + maxMoveLen) };
        }

        if (Transform.Position.X <= startX + minMoveLen)
        {
            StartFalling();
        }
    }
}
