namespace Tamsel;

/// <summary>Lets the player drag a picture that is larger than the screen, never so far that an edge shows.</summary>
public sealed class ObjectScrollController : DragAndDropUnit
{
    public Transform target = null!;

    /// <summary>How far the picture moves when the finger moves by 1.</summary>
    public float dragScale = 1;

    /// <summary>A collider on the picture, as large as the picture.</summary>
    public BoxCollider scrollBounds = null!;

    private Vector3 lastTouchPoint;

    public override void StartDrag(Vector3 point, Vector3 offset) => lastTouchPoint = point;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        target.Position += (point - lastTouchPoint) * dragScale;
        lastTouchPoint = point;
        (Bounds screen, Bounds picture) = (level.ScreenBounds(), scrollBounds.Bounds);
        target.Position -= new Vector3(
            Gap(picture.Min.X, picture.Max.X, screen.Min.X, screen.Max.X), Gap(picture.Min.Y, picture.Max.Y, screen.Min.Y, screen.Max.Y), 0);
        return false;
    }

    /// <summary>The gap between the picture's edge and the screen's on one axis. For a picture that is too small, the right or upper edge
    /// counts.</summary>
    private static float Gap(float min, float max, float screenMin, float screenMax) =>
        max < screenMax ? max - screenMax : min > screenMin ? min - screenMin : 0;
}
