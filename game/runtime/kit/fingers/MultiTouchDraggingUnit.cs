namespace Tamsel;

/// <summary>A unit that follows the first finger on it, while other fingers do something else. It stays on the screen.</summary>
public class MultiTouchDraggingUnit : MultiTouchUnit
{
    /// <summary>An area that it cannot leave.</summary>
    public BoxCollider? restrictionArea;

    /// <summary>The offset from the finger to the unit.</summary>
    protected Vector3 draggingOffset { get; set; }

    public override void TouchDown(int fingerId, Vector3 point)
    {
        // What only rests under the mouse's second finger goes over to the pointer.
        if (World.Device.Mouse.LiftHelper(currentFingerId))
        {
            currentFingerId = None;
        }

        if (Follow(fingerId))
        {
            draggingOffset = Transform.Position - point;
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        if (Follow(fingerId))
        {
            Transform.Position = AdjustPosition(level.AdjustPosition(this, point + draggingOffset), restrictionArea);
        }
    }
}
