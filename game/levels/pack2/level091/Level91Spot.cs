namespace Tamsel;

/// <summary>Something in the barn that answers a tap, but not a finger that is zooming. While it is too small on the screen, the scene answers
/// with the state "TooSmall" instead.</summary>
public sealed class Level91Spot : TouchUpButton
{
    /// <summary>The largest size of the camera at which it can be taken.</summary>
    public float maxViewSize = float.MaxValue;

    /// <summary>Whether it can also be pulled out, and not only tapped.</summary>
    public bool isLoose;

    private bool isZooming;

    public override void StartDrag(Vector3 point, Vector3 offset) => isZooming = false;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        isZooming |= InputManager.Instance.IsMultiTouch;
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (isLoose && !level.IsPausing && !col!.Bounds.Contains(level.TouchPosition()))
        {
            Detect();
        }
    }

    public override bool Detect()
    {
        if (isZooming)
        {
            return false;
        }

        if (World.Camera.Size > maxViewSize)
        {
            level.Announce("TooSmall");
            return false;
        }

        return base.Detect();
    }
}
