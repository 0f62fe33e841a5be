/*
 * Turns the place where the princess is let go into an action: trying the door, starting the
 * controller's pushing, or just a reset sound. The door is tested first, so it wins where both
 * colliders are touched.
 */
namespace Tamsel;

/// <summary>Charlotte, locked in. Carried to the door she tries it, and carried to the bed she pushes it.</summary>
public sealed class Level177Princess : DragAndDropOrderUnit
{
    public Level177Controller controller = null!;
    public BoxCollider doorCol = null!;
    public SimpleAnimationController doorAnim = null!;
    public BoxCollider pushCol = null!;

    public override void EndDrag()
    {
        if (!level.IsPausing)
        {
            Drop();
        }

        EndDragNoSound();
    }

    private void Drop()
    {
        if (IsIntersects(doorCol))
        {
            if (!controller.door.IsInactive)
            {
                // Input is off until the door's animation calls back.
                level.SetInputState(false);
                doorAnim.PlayAnim("Open", () => level.SetInputState(true));
                SoundManager.Instance.PlaySE("DoorClose");
            }
        }
        else if (IsIntersects(pushCol))
        {
            controller.Push();
        }
        else
        {
            SoundManager.Instance.PlaySE("Reset");
        }
    }
}
