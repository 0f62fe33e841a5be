namespace Tamsel;

/// <summary>A stone monkey that is put on a cell of the floor. It is a child of the board.</summary>
public sealed class Level234Statue : DragAndDropOrderUnit
{
    public GameBoard board = null!;
    public Level234Controller controller = null!;
    public Cell AnswerPos;

    private const int FrontRowOrder = 10;

    public Cell Pos { get; private set; } = GameBoard.OffBoard;

    protected override bool IsRoaming => true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Pos = GameBoard.OffBoard;
    }

    /// <summary>The finger holds it by the foot, and so points at its cell. The view may have been moved, so the first screen is no limit.</summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, Vector3.Zero);
        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        Cell cell = board.PointToGrid(Transform.LocalPosition);
        if (!board.IsInBoard(cell) || controller.GetStatue(cell) is not null || level.IsPausing)
        {
            base.EndDrag();
            return;
        }

        (Pos, Transform.LocalPosition) = (cell, board.GridToPoint(cell));
        GameController.Instance.SortSprites(Object, FrontRowOrder - cell.Y);
        PlaySound("Switch3");
        if (controller.IsComplete)
        {
            controller.Complete();
        }
        else if (controller.IsAllPlaced)
        {
            level.Announce("Wrong");
        }
    }
}
