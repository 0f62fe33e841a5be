namespace Tamsel;

/// <summary>The heart out of the dream, which makes Abel brave.</summary>
public sealed class Level292Heart : DragAndDropUnit
{
    public BoxCollider abelCol = null!;
    public Level292Controller controller = null!;

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(abelCol))
        {
            controller.SetAbelBrave();
        }

        base.EndDrag();
        Object.Active = false;
    }
}
