namespace Tamsel;

/// <summary>The walker of the drawing game: he marches straight on, and is lost when he leaves the picture.</summary>
public class PhysicsGamePlayer : PhysicsGameUnit
{
    public float speed = 3;
    public bool IsMoveRight = true;
    public float speedRate = 1;

    /// <summary>His box for the edge of the picture and for meeting somebody.</summary>
    public Collider colForBounds = null!;

    /// <summary>The pull with which a fall begins.</summary>
    private const float defaultG = 20;

    private float lastHeight;

    public virtual void SetDirection(bool isMoveRight)
    {
        IsMoveRight = isMoveRight;
        Transform.LocalAngles = new Vector3(0, isMoveRight ? 0 : 180, 0);
    }

    public void ChangeDirection() => SetDirection(!IsMoveRight);

    public void ChangeSpeed(float rate) => speedRate = rate;

    public virtual void UpdateMove()
    {
        velocity = new Vector2((IsMoveRight ? 1 : -1) * speed * speedRate, 0);

        // Whoever is held up in a dip, above the ground, does not fall: a growing pull would press him so hard that he sticks there.
        bool isFalling = Transform.Position.Y < lastHeight;
        lastHeight = Transform.Position.Y;
        g = IsGround(0.2f, 0.25f) ? 0 : MathF.Max(isFalling ? g : 0, defaultG) * 1.04f;
    }

    public virtual void Attacked()
    {
    }

    public void Goaled()
    {
        if (IsActive)
        {
            Object.Active = false;
            controller.Complete();
        }
    }

    protected override void StartStep() => SetDirection(IsMoveRight);

    protected override void FixedStep()
    {
        base.FixedStep();
        rb?.AddForce(new Vector2(0, -g));
    }

    protected override void FrameStep()
    {
        if (!IsActive || World.TimeScale == 0)
        {
            return;
        }

        UpdateMove();
        if (!GameController.Instance.level.IsInScreenUpdate(colForBounds.Bounds))
        {
            controller.Failed("Fell");
            Object.Active = false;
        }
    }
}
