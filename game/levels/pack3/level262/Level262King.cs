/*
 * Draws the King above the rest while he is carried; where he is dropped decides whether
 * controller.StartMammonAttack takes over or the base class ends the drag.
 */
namespace Tamsel;

/// <summary>The King, whom Mammon butts away when he is dropped on him.</summary>
public sealed class Level262King : DragAndDropUnit
{
    public Level262Controller controller = null!;
    public SimpleAnimationController anim = null!;

    public Vector3 StartPosition => defaultPos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, SortingLayer.Overlay);
    }

    public override void EndDrag()
    {
        GameController.Instance.SortSprites(Object, SortingLayer.Default);
        if (!level.IsPausing && IsIntersects(controller.mammon.col))
        {
            // base.EndDrag is skipped on this path, so the drag flag has to be cleared here.
            IsDragging = false;
            controller.StartMammonAttack();
        }
        else
        {
            base.EndDrag();
        }
    }
}
