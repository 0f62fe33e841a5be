/*
 * Gets the key from the book through GetKey and tests each drop at the door. The first with the
 * key in hand and no shelf over the door opens the chest; others end as in the base class, with a
 * hint if they were at the door.
 */
namespace Tamsel;

/// <summary>Charlotte, who unlocks the hidden door once she has the key and no shelf is in the way.</summary>
public sealed class Level153Princess : DragAndDropUnit
{
    public SceneObject key = null!;
    public BoxCollider doorCol = null!;
    public List<BoxCollider> shelfCols = [];
    public Level153SecretChest chest = null!;
    public SimpleAnimationController anim = null!;

    private bool isOpened;

    public bool hasKey { get; private set; }

    private bool IsDoorCovered => shelfCols.Exists(shelf => shelf.Bounds.Overlaps(doorCol.Bounds));

    public void GetKey()
    {
        key.Active = hasKey = true;
        level.Announce("KeyTaken");
    }

    public override void EndDrag()
    {
        // Taken before the drag is ended, so that the place of the drop counts.
        bool isAtDoor = !isOpened && !level.IsPausing && IsIntersects(doorCol);
        if (isAtDoor && CheckComplete())
        {
            (key.Active, IsDragging, isOpened) = (false, false, true);
            BackToDefaultPosition();
            level.SetInputState(false);
            anim.PlayAnimSimple("Clap");
            chest.Open();
            return;
        }

        base.EndDrag();
        if (isAtDoor)
        {
            // A covered door is announced first, even when the key is missing too.
            level.Announce(IsDoorCovered ? "Covered" : "Locked");
        }
    }

    private bool CheckComplete() => hasKey && !IsDoorCovered;
}
