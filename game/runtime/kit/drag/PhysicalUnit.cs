namespace Tamsel;

/// <summary>A unit with a body, which pushes other bodies while it is dragged and falls when it is let go.</summary>
public class PhysicalUnit : DragAndDropUnit
{
    private const float VelocityDecay = 0.9f;

    private Vector2 lastPosition;

    /// <summary>Its smoothed movement in the last frames, with which a level may throw it.</summary>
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
        velocity = (velocity + Place - lastPosition) * VelocityDecay;
        lastPosition = Place;
        return false;
    }

    /// <summary>A drop fires no trigger.</summary>
    public override void EndDrag()
    {
    }
}
