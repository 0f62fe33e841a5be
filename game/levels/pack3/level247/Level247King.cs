/*
 * While the King is dragged the ghost turns to face him, and dropping him on the door's collider
 * hands over to the controller, which picks success or failure by whether the sound is off.
 */
namespace Tamsel;

/// <summary>The King, who opens the door when he is put down on it.</summary>
public sealed class Level247King : DragAndDropOrderUnit
{
    public Level247Controller controller = null!;
    public BoxCollider doorCol = null!;
    public SceneObject sweat = null!;
    public SceneObject shadow = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isEnded = base.UpdateDrag(point, offset);
        controller.mammonGhost.LookAtKing(this);
        return isEnded;
    }

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(doorCol))
        {
            // This branch skips the base EndDrag, so the flag is cleared here.
            IsDragging = false;
            controller.OpenDoor();
        }
        else
        {
            base.EndDrag();
        }

        controller.mammonGhost.LookAtKing(this);
    }
}
