/*
 * Carries a figure between tray and grid: a drag takes its light off the tiles and previews new
 * ones, then the puzzle's Drop sets Pos, which decides whether the figure snaps to a cell or is
 * released by the base class.
 */
namespace Tamsel;

/// <summary>A figure of a <see cref="PlacementPuzzle"/>. It may have the states "Taken", and "Default" for the tray.</summary>
public sealed class PlacementPuzzleUnit : DragAndDropUnit
{
    public PlacementPuzzle puzzle { get; private set; } = null!;

    public Cell Pos { get; set; } = GameBoard.OffBoard;

    public bool IsPlaced => Pos != GameBoard.OffBoard;

    public void InitGame(PlacementPuzzle puzzle) => this.puzzle = puzzle;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Pos = GameBoard.OffBoard;
        puzzle.UpdateCells();
        puzzle.Preview(puzzle.GetUnitPos(this));
        GameController.Instance.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        Cell pos = puzzle.GetUnitPos(this);
        if (pos != puzzle.currentPos)
        {
            puzzle.Preview(pos);
        }

        return isOver;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        if (level.IsPausing)
        {
            BackToDefaultPosition();
            // Empties the selection, so that Drop plays no landing sounds for a drag that a pause
            // cut short.
            puzzle.Preview(GameBoard.OffBoard);
        }

        puzzle.Drop(this);
        if (IsPlaced)
        {
            Transform.LocalPosition = puzzle.GridToPoint(Pos);
        }
        else
        {
            base.EndDrag();
            PlayAnimIfAny("Default");
        }

        // Lower rows get higher orders: with 5 rows, row 0 gets 50 and row 4 gets 10.
        GameController.Instance.SortSprites(Object, IsPlaced ? (puzzle.gridSize.Y - Pos.Y) * 10 : 0);
    }
}
