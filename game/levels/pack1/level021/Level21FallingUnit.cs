namespace Tamsel;

/// <summary>Somebody who slides while the world is tilted, unless a finger holds him, and falls where the floor ends.</summary>
public sealed class Level21FallingUnit : Unit
{
    private const float DeadX = 30;
    private const float LeastTilt = 0.2f;
    private const float Speed = 0.04f;
    private const float FallingTurn = -350;

    /// <summary>How far he can slide to the left, counted from his place.</summary>
    public float minMoveLen;

    /// <summary>Where the floor ends, counted from his place.</summary>
    public float maxMoveLen = -1.5f;

    /// <summary>Units a second, at first.</summary>
    public float fallingSpeed = 10;
    public GyroController gyroController = null!;

    private float startX;
    private bool isHolding;

    public bool IsFalling { get; private set; }

    /// <summary>Whether he has left the picture for good.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Whether he stays as he is, because the level is over.</summary>
    public bool IsLevelFinished { get; set; }

    private float X
    {
        get => Transform.Position.X;
        set => Transform.Position = Transform.Position with { X = value };
    }

    public override void Init(Level level)
    {
        base.Init(level);
        startX = X;
    }

    public override void StartDrag(Vector3 point, Vector3 offset) => SetHeld(true);

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag() => SetHeld(false);

    protected override void FrameStep()
    {
        if (IsDead || IsLevelFinished)
        {
            return;
        }

        if (IsFalling)
        {
            Fall();
        }
        else if (!isHolding)
        {
            Slide();
        }
    }

    private void SetHeld(bool isHeld)
    {
        isHolding = isHeld;
        PlayAnim(isHeld ? "Held" : "Default");
    }

    private void Slide()
    {
        float tilt = gyroController.Acceleration.X;
        if (MathF.Abs(tilt) >= LeastTilt)
        {
            X = MathF.Max(X + (tilt * Speed), startX + minMoveLen);
        }

        if (X >= startX + maxMoveLen)
        {
            IsFalling = IsInactive = true;
            GameController.Instance.VibrationPeek();
            PlayAnim("Fall");
        }
    }

    private void Fall()
    {
        X += fallingSpeed * World.FrameTime;
        fallingSpeed *= World.Growth(1.01f);
        Transform.LocalAngles += new Vector3(0, 0, FallingTurn * World.FrameTime);
        IsDead = X >= DeadX;
    }
}
