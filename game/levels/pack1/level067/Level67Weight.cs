namespace Tamsel;

/// <summary>A weight of the gym. Dropped on the dragon, it rides on its place on his tray; anywhere else it falls.</summary>
public sealed class Level67Weight : TempleObject
{
    public BoxCollider dropCol = null!;
    public Transform seat = null!;

    /// <summary>The height at which it stands on the floor. It is never let go below that.</summary>
    public float floorY;

    private bool isRiding;

    private Body Body => Get<Body>()!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isRiding = false;
        (Body.Type, Body.Velocity) = (BodyType.Kinematic, Vector2.Zero);
    }

    public override void EndDrag()
    {
        IsDragging = false;
        isRiding = IsIntersects(dropCol);
        if (isRiding)
        {
            PlaySound("Clank");
        }
        else
        {
            if (Transform.Position.Y <= floorY)
            {
                PlaySound("Landing2"); // from higher up, it is heard when it lands
            }

            Transform.Position = Transform.Position with { Y = MathF.Max(Transform.Position.Y, floorY) };
            Body.Type = BodyType.Dynamic;
        }
    }

    protected override void FrameStep()
    {
        if (isRiding)
        {
            Transform.Position = seat.Position;
        }
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        if (contact.Speed > 3)
        {
            PlaySound("Landing2");
        }
    }
}
