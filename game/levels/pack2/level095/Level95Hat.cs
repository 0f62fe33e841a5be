namespace Tamsel;

/// <summary>The hat that keeps the spell off Pepe's head.</summary>
public sealed class Level95Hat : DragAndDropUnit
{
    public BoxCollider targetCol = null!;
    public Level95Controller controller = null!;

    public override void EndDrag()
    {
        if (!IsIntersects(targetCol))
        {
            base.EndDrag();
            return;
        }

        controller.SetMonkeyHat();
        IsInactive = true;
        Object.Active = false;
    }

    /// <summary>A hat that is still held when the spell is cast comes too late, and goes home.</summary>
    protected override void FrameStep()
    {
        if (IsDragging && level.disableInput)
        {
            base.EndDrag();
        }
    }
}
