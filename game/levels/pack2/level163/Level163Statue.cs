namespace Tamsel;

/// <summary>The statue before the gate. It slides only while the princess pushes.</summary>
public sealed class Level163Statue : SlidingUnit
{
    public TouchScrollController touchScrollController = null!;

    /// <summary>The x at which the gate is free.</summary>
    public float targetX = 3.4f;

    public Level163Princess princess = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        touchScrollController.DisableScroll(true);
        base.StartDrag(point, offset);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        if (IsInactive)
        {
            return true;
        }

        base.UpdateDrag(point, offset);
        if (Transform.Position.X < targetX)
        {
            return false;
        }

        princess.Complete();
        return true;
    }

    public override void EndDrag()
    {
        touchScrollController.DisableScroll(false);
        base.EndDrag();
    }
}
