namespace Tamsel;

/// <summary>Abel, who knocks when he is put down at the door.</summary>
public sealed class Level30Knight : DragAndDropUnit
{
    public Unit door = null!;

    public override void EndDrag()
    {
        IsDragging = false;
        if (!Detect())
        {
            if (IsIntersects(door.col!))
            {
                door.Get<SimpleAnimationController>()!.PlayAnimSimple("Knocked");
                GameController.Instance.VibrationNope();
            }

            if (IsBackToPosition)
            {
                BackToDefaultPosition();
                PlaySound("Reset");
            }
        }

        Object.Active &= !isDefaultInactive;
    }
}
