namespace Tamsel;

/// <summary>A slanting mirror of a <see cref="ReflectionPuzzle"/>, drawn as a slash. Its place in the scene is where it waits beside the
/// board.</summary>
public sealed class ReflectionPuzzleMirror : DragAndDropUnit
{
    /// <summary>1 for one that rises to the right, -1 for one that falls.</summary>
    public int dir = 1;

    /// <summary>Its cell, or -1 -1 beside the board.</summary>
    public Cell pos = GameBoard.OffBoard;

    private const int FirstOrder = 100;
    private const int RowOrders = 10;

    private ReflectionPuzzle puzzle = null!;
    private Vector3 startPos;

    private Cell CellBelow => puzzle.PointToGrid(Transform.LocalPosition);

    public void InitGame(ReflectionPuzzle puzzle)
    {
        (this.puzzle, startPos) = (puzzle, Transform.LocalPosition);
        Transform.LocalScale = Transform.LocalScale with { X = dir * MathF.Abs(Transform.LocalScale.X) };
        UpdatePosition();
        Painter.Renumber<SpriteRenderer>(Object, FirstOrder);
    }

    /// <summary>A rising mirror swaps right and up, a falling one right and down.</summary>
    public Cell Turn(Cell step) => new(step.Y * dir, step.X * dir);

    /// <summary>Puts it where it hangs. Lower rows are in front.</summary>
    public void UpdatePosition()
    {
        Transform.LocalPosition = puzzle.IsInBoard(pos) ? puzzle.GridToPoint(pos) : startPos;
        Painter.Renumber<SpriteRenderer>(Object, (puzzle.gridSize.Y - pos.Y) * RowOrders);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Painter.Renumber<SpriteRenderer>(Object, FirstOrder);
        puzzle.StartDragMirror(this);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        puzzle.DragMirror(CellBelow);
        return base.UpdateDrag(point, offset);
    }

    public override void EndDrag()
    {
        puzzle.DropMirror(this, CellBelow);
        UpdatePosition();
        base.EndDrag();
    }
}
