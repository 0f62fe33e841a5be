namespace Tamsel;

/// <summary>Somebody in the drawing game, who stands still until the line is drawn.</summary>
public class PhysicsGameUnit : SceneComponent
{
    /// <summary>How far above the feet the rays begin that look for the ground.</summary>
    private const float RayLift = 0.1f;

    public bool IsActive { get; private set; }

    public PhysicsGameManager controller { get; private set; } = null!;

    protected Body? rb => field ??= Get<Body>();

    /// <summary>What its body is given in each step while it is active.</summary>
    protected Vector2 velocity { get; set; }

    /// <summary>Its own pull downwards.</summary>
    protected float g { get; set; } = 1;

    public void InitGame(PhysicsGameManager controller) => this.controller = controller;

    public virtual void SetActive(bool on)
    {
        IsActive = on;
        rb?.Type = on ? BodyType.Dynamic : BodyType.Kinematic;
        if (on)
        {
            rb?.Wake();
        }
        else
        {
            rb?.Velocity = default;
        }
    }

    public virtual void OnStartDrawLine()
    {
    }

    /// <summary>Whether a floor or a stroke lies under one of its feet, which are so far to either side.</summary>
    public bool IsGround(float xmergin, float layCastLength) =>
        GroundAt(-xmergin, layCastLength) is not null || GroundAt(xmergin, layCastLength) is not null;

    protected override void CreateStep() => SetActive(false);

    protected override void FixedStep()
    {
        if (IsActive)
        {
            rb?.Velocity = velocity;
        }
    }

    /// <summary>Steers it along the slope that it stands on. Returns false in the air, where its pull grows.</summary>
    protected bool CheckFloor(Vector2 moveVec)
    {
        if (GroundAt(0, 1) is not { } ground)
        {
            (velocity, g) = (moveVec.Direction(), g * 1.05f);
            return false;
        }

        Vector2 ahead = moveVec.X >= 0 ? Vector2.UnitX : -Vector2.UnitX;
        (velocity, g) = (ahead - (ground.Normal * Vector2.Dot(ahead, ground.Normal)), 1);
        return true;
    }

    private RayHit? GroundAt(float x, float length)
    {
        foreach (RayHit hit in World.RayAll(Transform.Position + new Vector3(x, RayLift, 0), -Vector2.UnitY, length, "Floor", "CurrentDrawing"))
        {
            if (!hit.Collider.Trigger)
            {
                return hit;
            }
        }

        return null;
    }
}
