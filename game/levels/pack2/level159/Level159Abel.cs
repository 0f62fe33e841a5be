/*
 * Lets either hero be dragged along while the scrolling by touch is off, and decides on the drop
 * whether he has a new place or starts a throw through the controller.
 */
namespace Tamsel;

/// <summary>Either of the two heroes. He stays where he is put down; dropped on the other one, he starts the throw.</summary>
public sealed class Level159Abel : DragAndDropUnit
{
    public TouchScrollController touchScrollController = null!;
    public BoxCollider partnerCol = null!;
    public Level159Controller controller = null!;

    public float defaultY { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        touchScrollController.DisableScroll(true);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = AdjustPosition(point + offset + draggingOffset);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        Transform.Position = Transform.Position with { Y = defaultY };
        // Compares with the old defaultPos, so it must run before that is overwritten below: from
        // X 2, a drop at 3 gives 0 and one at 1 gives 180. The throw later reads this angle from
        // Simon as its side.
        Transform.LocalAngles = new Vector3(0, Transform.LocalPosition.X > defaultPos.X ? 0 : 180, 0);
        touchScrollController.DisableScroll(false);
        if (level.IsPausing)
        {
            BackToDefaultPosition();
        }
        else if (IsIntersects(partnerCol))
        {
            // The drop is not stored as defaultPos, so ResetShoot brings him back to where this
            // drag began.
            controller.StartShoot();
        }
        else
        {
            defaultPos = Transform.LocalPosition;
        }
    }

    protected override void CreateStep() => defaultY = Transform.Position.Y;
}
