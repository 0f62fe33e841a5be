namespace Tamsel;

/// <summary>A thing that follows its first finger, while others do something else. It stays on the screen.</summary>
public class MultiTouchDraggingUnit : MultiTouchUnit
{
    /// <summary>What else it cannot leave.</summary>
    public BoxCollider? restrictionArea;

    /// <summary>The way from the finger to the thing.</summary>
    protected Vector3 draggingOffset { get; set; }

    public override void TouchDown(int fingerId, Vector3 point)
    {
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
