using Platform.Resources;

namespace Tamsel;

/// <summary>The base of every puzzle on a grid. It lays <see cref="gridSize"/> cells of <see cref="tileSize"/> over its object, centred on it, with
/// cell 0 0 at the lower left, and turns the first finger into <see cref="TouchDown"/>, <see cref="TouchMove"/> and <see cref="TouchUp"/>. All
/// points are in the space of its children. The object may be scaled, but not turned, and its parents neither. A play-through names a cell
/// as <c>Name[1 2]</c>.</summary>
public class GameBoard : SceneComponent
{
    /// <summary>Columns and rows.</summary>
    public Cell gridSize;

    public Vector2 tileSize;

    /// <summary>The cell of every point that is not on the board.</summary>
    public static Cell OffBoard => new(-1, -1);

    public bool isTouching { get; protected set; }

    public Vector2 lastTouchPoint { get; protected set; }

    /// <summary>The way of the finger between the last two touch steps.</summary>
    public Vector2 deltaTouchMove { get; protected set; }

    protected static Level level => GameController.Instance.level;

    /// <summary>Given by boards that are played by swiping: <see cref="KeyDown"/> makes the same move.</summary>
    protected ArrowKeys? keys { get; init; }

    private Vector2 Span => tileSize * new Vector2(gridSize.X, gridSize.Y);

    public Vector2 TouchPoint()
    {
        Vector3 way = InputManager.Instance.WorldTouchPosition - Transform.Position;
        return new Vector2(way.X / Transform.LocalScale.X, way.Y / Transform.LocalScale.Y);
    }

    /// <summary>The middle of cell 0 0.</summary>
    public Vector2 OriginPoint() => (tileSize - Span) / 2;

    /// <summary>The cell under a point, or <see cref="OffBoard"/>. The left and lower edges belong to the board, the others do not.</summary>
    public Cell PointToGrid(Vector2 point)
    {
        Vector2 fromCorner = point + (Span / 2);
        return fromCorner.X < 0 || fromCorner.Y < 0 || fromCorner.X >= Span.X || fromCorner.Y >= Span.Y
            ? OffBoard
            : new Cell((int)(fromCorner.X / tileSize.X), (int)(fromCorner.Y / tileSize.Y));
    }

    public Cell PointToGrid(Vector3 point) => PointToGrid(new Vector2(point.X, point.Y));

    /// <summary>The middle of a cell, which may lie outside the board.</summary>
    public Vector3 GridToPoint(Cell grid) => new(OriginPoint() + (tileSize * new Vector2(grid.X, grid.Y)), 0);

    public virtual bool IsInBoard(Cell grid) => grid.X >= 0 && grid.X < gridSize.X && grid.Y >= 0 && grid.Y < gridSize.Y;

    /// <summary>Snaps a child to the middle of its cell.</summary>
    public virtual void FixGrid(Transform t) => t.LocalPosition = GridToPoint(PointToGrid(t.LocalPosition));

    /// <summary>Ends the touch, so that one swipe makes one move. It has no effect inside <see cref="TouchDown"/>.</summary>
    public void CancelTouch() => isTouching = false;

    /// <summary>Called wherever the finger comes down, also beside the board, but not on a button.</summary>
    protected virtual void TouchDown(Vector2 touchPt) => lastTouchPoint = touchPt;

    protected virtual void TouchMove(Vector2 touchPt) => (deltaTouchMove, lastTouchPoint) = (touchPt - lastTouchPoint, touchPt);

    protected virtual void TouchUp(Vector2 touchPt)
    {
    }

    /// <summary>Called when one of the <see cref="keys"/> is pressed.</summary>
    protected virtual void KeyDown(Cell direction)
    {
    }

    /// <summary>Tells play-throughs where the cells are. Overrides call the base.</summary>
    protected override void CreateStep()
    {
        Board cells = Get<Board>() ?? Object.Add<Board>();
        (cells.First, cells.Cell) = (OriginPoint(), tileSize);
    }

    protected override void FrameStep()
    {
        if (keys?.Read() is { } direction)
        {
            KeyDown(direction);
        }

        InputManager.TouchState state = InputManager.Instance.State;
        if (level.disableInput)
        {
            isTouching = false;
        }
        else if (state == InputManager.TouchState.Down && !InputManager.Instance.IsPointerOverUIObject())
        {
            TouchDown(TouchPoint());
            isTouching = true;
        }
        else if (isTouching && state is InputManager.TouchState.Up or InputManager.TouchState.Down)
        {
            TouchUp(state == InputManager.TouchState.Up ? TouchPoint() : lastTouchPoint); // another finger may press a button in the same frame
            isTouching = false;
        }
        else if (isTouching)
        {
            TouchMove(TouchPoint());
        }
    }
}
