namespace Tamsel;

/// <summary>Lets any finger carry the <see cref="PhysicalDragUnitSimple"/> of its object, so that others are free to hold something.</summary>
public class PhysicalDragUnitMultiTouchControl : MultiTouchUnit
{
    private PhysicalDragUnitSimple physicalDragUnit = null!;

    public override void TouchDown(int fingerId, Vector3 point)
    {
        base.TouchDown(fingerId, point);
        if (fingerId == currentFingerId)
        {
            physicalDragUnit.TouchDown(point);
        }
    }

    public override void TouchMove(int fingerId, Vector3 point)
    {
        base.TouchMove(fingerId, point);
        if (fingerId == currentFingerId)
        {
            physicalDragUnit.UpdateDrag(point);
        }
    }

    public override void TouchUp(int fingerId, Vector3 point)
    {
        base.TouchUp(fingerId, point);
        physicalDragUnit.CancelDrag();
    }

    public override void TouchUpAll()
    {
        base.TouchUpAll();
        physicalDragUnit.LoseFinger();
    }

    protected override void CreateStep()
    {
        physicalDragUnit = Get<PhysicalDragUnitSimple>()!;
        physicalDragUnit.IsMultiTouchControl = true;
        if (col is null)
        {
            // the box that a unit with a body gives itself is solid, and would catch on every step
            Box capsule = physicalDragUnit.col.Area;
            col = Object.Add<BoxCollider>();
            (col.Size, col.Offset, col.Trigger) = (capsule.Size, capsule.Center, true);
        }

        base.CreateStep();
    }
}
