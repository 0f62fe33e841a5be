namespace Tamsel;

/// <summary>A heavy thing that pushes others while it is dragged. Let go, it falls.</summary>
public class PhysicalUnit : DragAndDropUnit
{
    private const float Fading = 0.9f;

    private Vector2 lastPosition;

    /// <summary>How it was moved of late, with which a level may throw it.</summary>
    public Vector2 velocity { get; protected set; }

    protected Body rb => field ??= Get<Body>()!;

    private Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        velocity = default;
        lastPosition = Place;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        rb.MoveTo(Follow(point, offset));
        velocity = (velocity + Place - lastPosition) * Fading;
        lastPosition = Place;
        return false;
    }

    /// <summary>Nothing tests where it falls.</summary>
    public override void EndDrag()
    {
    }
}
