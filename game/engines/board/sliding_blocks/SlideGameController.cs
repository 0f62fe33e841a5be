namespace Tamsel;

/// <summary>A board on which the player slides <see cref="SlideGameTile"/>s along rows and columns. It is won when the hero is let go on the
/// <see cref="goal"/>, and lost as soon as he and an enemy stand side by side. In star mode he may be let go on <see cref="starPos"/> instead.
/// <para>A scene has a <see cref="SlideGameLevel"/> and an object with <c>use="SlidingBlocks"</c>, to which it adds: the measures, the floor as the
/// grid <see cref="data"/>, a <c>board</c> with each block on its lower left cell, and the solution in the part <c>Walkthrough</c>. Blocks have
/// drawing orders around 0, so the floor lies in the layer Bg.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Moved", "Blocked" for a block that cannot go where it is pushed, "Caught" and "Solved".
/// Runs say <c>drag Yard[2 1] to Yard[2 0]</c>. Level 40 is an example.</para></summary>
public sealed class SlideGameController : SceneComponent
{
    /// <summary>The columns and rows of the board.</summary>
    public Cell size;

    /// <summary>The width and height of a cell, in units.</summary>
    public float tileSize = 1;

    public Cell goal;

    /// <summary>The middle of the lower left cell.</summary>
    public Vector2 originTilePos;

    /// <summary>Whether each cell is open floor, row by row from the bottom.</summary>
    public List<bool> data = [];

    public Star? star;
    public Cell starPos;

    private const int NoAxis = 0;
    private const int Horizontal = 1;
    private const int Vertical = 2;

    /// <summary>The share of a cell that the finger must go before the drag has an axis.</summary>
    private const float AxisThreshold = 0.1f;

    private Vector2 lastPt;
    private Vector2 moveVec;
    private SlideGameTile? selectedTile;
    private int moveDir;

    /// <summary>The cell at which the dragged block was last tested for contact.</summary>
    private Cell tempPos;

    public List<SlideGameTile> tiles { get; private set; } = [];

    /// <summary>Whether it is won or lost, or its star found.</summary>
    public bool IsFinished { get; internal set; }

    /// <summary>Each block with the cell it began on.</summary>
    public List<SlideGameHintNode> InitialData { get; private set; } = [];

    public bool IsDragging => selectedTile is not null;

    private static Level Level => GameController.Instance.level;

    // Finger: from a touch to a block and an offset along one axis.

    public Vector2 TouchPos()
    {
        Vector3 point = Level.TouchPosition() - Transform.Position;
        return new Vector2(point.X / Transform.LocalScale.X, point.Y / Transform.LocalScale.Y);
    }

    /// <summary>Of the blocks under the finger, the lowest, which is drawn in front.</summary>
    public SlideGameTile? TouchedTile() =>
        tiles.OrderBy(tile => tile.Transform.Position.Y).FirstOrDefault(tile => tile.col.Bounds.Contains(Level.TouchPosition() with { Z = 0 }));

    /// <summary>The cell nearest to a point of the board, or -1 -1 beside it.</summary>
    public Cell PointToIndex(Vector2 tp)
    {
        Vector2 cells = (tp - originTilePos + new Vector2(tileSize / 2)) / tileSize;
        Cell pos = new((int)MathF.Floor(cells.X), (int)MathF.Floor(cells.Y));
        return IsOnBoard(pos) ? pos : new Cell(-1, -1);
    }

    protected override void FrameStep()
    {
        if (IsFinished)
        {
            return;
        }

        // A finger that is lifted while the input is locked would leave its block between two cells.
        if (Level.disableInput || InputManager.Instance.State != InputManager.TouchState.Move)
        {
            LetGo(isCheckComplete: true);
        }

        if (!Level.disableInput && InputManager.Instance.State == InputManager.TouchState.Down)
        {
            (lastPt, moveVec, moveDir, selectedTile) = (TouchPos(), Vector2.Zero, NoAxis, TouchedTile());
            tempPos = selectedTile?.pos ?? tempPos;
            selectedTile?.PlayIfAny("Taken");
        }

        if (selectedTile is { } tile && FollowFinger() is { } offset)
        {
            Slide(tile, offset);
        }
    }

    /// <summary>The offset along the axis of the drag, once it has one. It grows by half a cell a frame at most, so that no cell is skipped.</summary>
    private Vector2? FollowFinger()
    {
        Vector2 point = TouchPos();
        moveVec += Vector2.Clamp(point - lastPt, new Vector2(-tileSize / 2), new Vector2(tileSize / 2));
        lastPt = point;
        if (moveDir == NoAxis)
        {
            float least = AxisThreshold * tileSize;
            moveDir = MathF.Abs(moveVec.X) >= least ? Horizontal : MathF.Abs(moveVec.Y) >= least ? Vertical : NoAxis;
        }

        return moveDir == NoAxis ? null : moveVec * (moveDir == Horizontal ? Vector2.UnitX : Vector2.UnitY);
    }

    private int CellsReached(float offset) => MathF.Sign(offset) * (int)MathF.Ceiling(MathF.Abs(offset) / tileSize);

    // Rules: cells only.

    /// <summary>Whether the selected block may stand so many cells from its own. Its whole rectangle must fit, whatever its shape.</summary>
    public bool Move(Cell mv) => selectedTile is { } tile && tile.Rectangle(tile.pos + mv)
        .All(pos => IsOnBoard(pos) && data[pos.X + (pos.Y * size.X)] && !tiles.Exists(other => other != tile && other.IsContentsPoint(pos)));

    public SlideGameTile? GetTile(Cell pos) => tiles.Find(tile => tile.IsContentsPoint(pos));

    private bool IsOnBoard(Cell pos) => pos.X >= 0 && pos.Y >= 0 && pos.X < size.X && pos.Y < size.Y;

    // View: places, sounds and the ending.

    public Vector3 IndexToPoint(Cell pos) => new(originTilePos + (tileSize * new Vector2(pos.X, pos.Y)), 0);

    /// <summary>Puts every block back where it began, silently.</summary>
    public void Reset()
    {
        foreach (SlideGameHintNode node in InitialData)
        {
            node.tile.Transform.LocalPosition = IndexToPoint(node.targetPos);
            node.tile.UpdatePosition(isInit: true, isCheckComplete: false);
        }
    }

    /// <summary>Ends the puzzle if the hero has come to rest on the goal or on the star.</summary>
    internal void CheckArrival(Cell pos)
    {
        if (pos == goal)
        {
            IsFinished = true;
            Level.CompleteAfter("Solved");
        }
        else if (Level.IsStarMode && star is not null && pos == starPos)
        {
            IsFinished = true;
            star.StartAction(0, null);
        }
    }

    protected override void StartStep()
    {
        tiles = Object.GetAllBelow<SlideGameTile>();
        tiles.ForEach(tile => tile.Init(this));
        InitialData = tiles.ConvertAll(tile => new SlideGameHintNode { tile = tile, targetPos = tile.pos });

        // Who stands beside whom is known only when every block has its cell.
        tiles.ForEach(tile => tile.UpdatePosition(isInit: true, isCheckComplete: !IsFinished));
    }

    private void Slide(SlideGameTile tile, Vector2 offset)
    {
        if (!Move(new Cell(CellsReached(offset.X), CellsReached(offset.Y))))
        {
            if (tile.NearestCell == tile.pos)
            {
                tile.PlayIfAny("Blocked");
                Level.Announce("Blocked");
            }

            LetGo(isCheckComplete: true);
            return;
        }

        tile.Move(offset);
        Cell nearest = tile.NearestCell;
        if (nearest != tempPos && tile.CheckContact(nearest))
        {
            LetGo(isCheckComplete: false);
        }

        tempPos = nearest;
    }

    private void LetGo(bool isCheckComplete)
    {
        if (selectedTile is not { } tile)
        {
            return;
        }

        selectedTile = null;
        if (!IsFinished && tile.NearestCell != tile.pos)
        {
            Level.Announce("Moved");
        }

        tile.UpdatePosition(isInit: false, isCheckComplete);
    }
}
