namespace Tamsel;

/// <summary>The hat that keeps the spell off Pepe's head.</summary>
public sealed class Level95Hat : DragAndDropUnit
{
    public BoxCollider targetCol = null!;
    public Level95Controller controller = null!;

    public override void EndDrag()
    {
        // A hat that is still held when the spell is cast comes too late.
        if ((level.disableInput && !level.IsPausing) || !IsIntersects(targetCol))
        {
            base.EndDrag();
            return;
        }

        controller.SetMonkeyHat();
        IsInactive = true;
        Object.Active = false;
    }
}
