namespace Tamsel;

/// <summary>Pepe asleep on the raft. He can be hung on the hook while it is in the air.</summary>
public sealed class Level131Pepe : DragAndDropUnit
{
    public BoxCollider dragTarget = null!;
    public Level131FishingHook hook = null!;

    public void Reset()
    {
        Object.Active = true;
        BackToDefaultPosition();
    }

    public override void EndDrag()
    {
        if (!level.IsPausing && hook.isInAir && IsIntersects(dragTarget))
        {
            hook.SetPepe();
            Object.Active = IsDragging = false;
            return;
        }

        if (!level.IsPausing)
        {
            level.Announce(!hook.isInAir && Vector3.Distance(Transform.LocalPosition, defaultPos) > 2 ? "Dunked" : "Poked");
        }

        base.EndDrag();
    }
}
