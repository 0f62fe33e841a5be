namespace Tamsel;

/// <summary>A tablet of the sphinx's sum.</summary>
public sealed class Level112Piece : DragAndDropUnit
{
    /// <summary>The slot that it lies in; -1 after a drop that no slot has taken.</summary>
    public int idx;
    public Level112Controller controller = null!;

    public int StartIdx { get; private set; }

    public override void Init(Level level)
    {
        base.Init(level);
        StartIdx = idx;
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.StartDragPiece(this);
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override void EndDrag()
    {
        // Opening a dialog with the tablet in hand is no answer.
        idx = level.IsPausing ? -1 : controller.CheckSnapPiece();
        if (idx < 0)
        {
            base.EndDrag();
            level.Announce("Waiting");
        }
        else
        {
            IsDragging = false;
            controller.SnapPiece();
        }
    }
}
