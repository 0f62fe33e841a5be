/*
 * Starts the ending when she is dropped on Abel with the lid off; otherwise the base class ends
 * the drag.
 */
namespace Tamsel;

/// <summary>Charlotte, who wakes Abel once the lid is off.</summary>
public sealed class Level156Princess : DragAndDropUnit
{
    public Level156CoffinTop coffinTop = null!;
    public BoxCollider abelCol = null!;
    public Level156Controller controller = null!;

    public override void EndDrag()
    {
        bool isAtAbel = !level.IsPausing && IsIntersects(abelCol);
        if (isAtAbel && coffinTop.IsOpened)
        {
            Object.Active = false;
            controller.Complete();
            return;
        }

        base.EndDrag();
        if (isAtAbel)
        {
            // The lid is still on here: IsInactive is false once StartDragMode has freed it, which
            // gives "Knock".
            level.Announce(coffinTop.IsInactive ? "Sneeze" : "Knock");
        }
    }
}
