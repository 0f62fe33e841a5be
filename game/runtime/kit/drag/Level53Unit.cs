namespace Tamsel;

/// <summary>A figure for stacking, with a <see cref="Body"/> and a solid box on the physics layer "Unit". It can be lifted only so far, falls
/// when it is let go, and cannot be touched in the air. It plays its state "Heavy", if it has one, when it is pulled higher.</summary>
public class Level53Unit : DragAndDropUnit
{
    private const float BurdenedLiftHeight = 0.5f;
    private const float RayGap = 0.05f;
    private const float GroundRayLength = 0.2f;
    private const float StackRayLength = 1;

    /// <summary>How far the finger must be above that height before it shows.</summary>
    private const float HeavyExcess = 1;

    /// <summary>Who lands faster than this is heard.</summary>
    private const float LoudSpeed = 3;

    /// <summary>How far above the start of a drag it can be lifted while nobody stands on it.</summary>
    public float liftHeight = 2;

    private bool isHeavy;

    protected float dragStartY { get; private set; }

    protected Body rb { get; private set; } = null!;

    protected float currentLiftHeight { get; set; }

    /// <summary>The rays start at the middle, the left and the right end of an edge of the box.</summary>
    private static ReadOnlySpan<float> RaySides => [0, -1, 1];

    public override void Init(Level level)
    {
        base.Init(level);
        rb = Get<Body>()!;
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (dragStartY, isHeavy) = (Transform.Position.Y, false);
        rb.Type = BodyType.Kinematic;
        rb.Velocity = Vector2.Zero;
        currentLiftHeight = IsStacked() ? BurdenedLiftHeight : liftHeight;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        float excess = Transform.Position.Y - dragStartY - currentLiftHeight;
        if (excess > 0)
        {
            Transform.Position -= new Vector3(0, excess, Transform.Position.Z);
        }

        if (excess > HeavyExcess && !isHeavy)
        {
            isHeavy = true;
            PlayAnimIfAny("Heavy");
        }

        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        rb.Type = BodyType.Dynamic;
        if (IsGround())
        {
            PlaySound("Landing2");
        }
    }

    /// <summary>Whether a figure that is not being dragged stands on it. A taller neighbour who only touches its side does not count.</summary>
    public bool IsStacked()
    {
        foreach (float side in RaySides)
        {
            if (World.Ray(RayStart(col!, side, 1), Vector2.UnitY, StackRayLength, "Unit") is { Collider: var other } && other.Object != Object
                && other.Bounds.Min.Y > col!.Bounds.Center.Y && other.Get<Level53Unit>() is { IsDragging: false })
            {
                return true;
            }
        }

        return false;
    }

    public bool IsGround() => StandsOnSomething(col!);

    /// <summary>Whether something solid is right below a box.</summary>
    public static bool StandsOnSomething(Collider feet)
    {
        foreach (float side in RaySides)
        {
            foreach (RayHit hit in feet.World.RayAll(RayStart(feet, side, -1), -Vector2.UnitY, GroundRayLength))
            {
                if (!hit.Collider.Trigger && hit.Collider.Object != feet.Object)
                {
                    return true;
                }
            }
        }

        return false;
    }

    protected override void FixedStep() => IsInactive = !IsGround();

    protected override void CollisionEnterStep(Contact contact)
    {
        if (contact.Speed > LoudSpeed)
        {
            PlaySound("Landing2");
        }
    }

    /// <summary>A point just outside the upper (1) or lower (-1) edge of a box.</summary>
    private static Vector3 RayStart(Collider collider, float side, float edge)
    {
        Bounds box = collider.Bounds;
        return box.Center + new Vector3(side * box.Extents.X, edge * (box.Extents.Y + RayGap), 0);
    }
}
