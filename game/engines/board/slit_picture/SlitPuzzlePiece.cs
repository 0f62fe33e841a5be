/*
 * Moves one strip up and down with the finger, while its row follows from its height among the
 * other strips. The puzzle passes itself in through InitGame, which must come before any drag.
 * StartDrag notes the row, UpdateDrag has the puzzle recount rows and shift the other strips, and
 * EndDrag snaps them all and reports the outcome.
 */
namespace Tamsel;

/// <summary>A strip of a <see cref="SlitPuzzle"/>.</summary>
public sealed class SlitPuzzlePiece : DragAndDropOrderUnit
{
    /// <summary>The row it is in, counted from the bottom.</summary>
    public int Pos;

    /// <summary>The row it belongs in.</summary>
    public int Id;

    /// <summary>What its picture lies on.</summary>
    public List<SpriteRenderer> bgs = [];
    public SpriteRenderer image = null!;

    private const int DraggedOrder = 10;

    private SlitPuzzle puzzle = null!;
    private Vector3 lastTouchPoint;
    private int startPos;

    internal float Height
    {
        get => Transform.LocalPosition.Y;
        set => Transform.LocalPosition = Transform.LocalPosition with { Y = value };
    }

    public void InitGame(SlitPuzzle puzzle) => this.puzzle = puzzle;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        (lastTouchPoint, startPos) = (point, Pos);
        SetOrder(DraggedOrder);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Height = Math.Clamp(Height + point.Y - lastTouchPoint.Y, puzzle.moveRange.X, puzzle.moveRange.Y);
        // Kept even when the clamp holds the strip back, so it turns round as soon as the finger
        // does.
        lastTouchPoint = point;
        int rowBefore = Pos;
        // Needs the height just set, and MakeWayFor needs the new rows. With Size 1, a strip from
        // row 0 at 0.4 draws its neighbour down to 0.6, and takes row 1 once dragged above that.
        puzzle.CountRows();
        puzzle.OrderAllPieces();
        // OrderAllPieces has just given this strip its row's order again.
        SetOrder(DraggedOrder);
        if (Pos != rowBefore)
        {
            level.PlaySEInList("Move");
        }

        puzzle.MakeWayFor(this);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        puzzle.OrderAllPieces();
        puzzle.SnapAllPieces();
        level.PlaySEInList("Fix");
        if (Pos != startPos)
        {
            level.Announce(Pos == Id ? "Placed" : "Misplaced");
        }

        puzzle.CheckComplete();
    }

    internal void SetOrder(int order)
    {
        foreach (SpriteRenderer bg in bgs)
        {
            bg.Order = order;
        }

        // One above the backgrounds: row 0 uses 0 and 1, a dragged strip 10 and 11.
        image.Order = order + 1;
    }
}
