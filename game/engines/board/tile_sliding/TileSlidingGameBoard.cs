using Quorvik.Module;

namespace Tamsel;

/// <summary>Tiles that are swiped onto their marks. A normal tile moves one cell, an ice tile slides until something stops it.
/// <para>A scene gives it <see cref="GameBoard.gridSize"/>, <see cref="GameBoard.tileSize"/>, the map <see cref="data"/>, and a <c>board</c> of
/// tiles that begin with <c>use="SlidingTile"</c>. Tiles are drawn with small orders, so the ground and its marks belong in the layer Bg.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Placed" for a tile on its mark, "Misplaced" for one on another's mark, "Blocked" and "Solved".
/// Runs say <c>drag Lock[1 1] left</c>. Level 278 is an example.</para></summary>
public sealed class TileSlidingGameBoard : GameBoard
{
    public List<TileSlidingGameTile> tiles = [];

    /// <summary>For each cell the id of the tile that belongs there, 0 for none. A negative number blocks the cell.</summary>
    public List<int> data = [];

    /// <summary>Without one, the solved board wins the level by itself.</summary>
    public DoorPuzzle? doorPuzzle;

    /// <summary>Seconds for each cell of a move.</summary>
    public float MoveTime = 0.1f;

    /// <summary>A tile's background by its type, off and on its mark.</summary>
    public List<Sprite> tileSprites = [];
    public List<Sprite> tileOnSprites = [];
    public Color symbolColor = Color.White;
    public Color symbolOnColor = Color.White;

    /// <summary>The share of a cell that makes a swipe.</summary>
    private const float DragDetectRatio = 0.25f;
    private const float DoorTime = 1;

    private Vector2 touchStartPt;

    public TileSlidingGameTile? draggingTile { get; private set; }

    // Rules: cells only.

    public int GetData(int x, int y) => data.ElementAtOrDefault(x + (y * gridSize.X));

    public TileSlidingGameTile? GetTile(Cell cell) => IsInBoard(cell) ? tiles.Find(tile => tile.Pos == cell) : null;

    public bool EnablePutTile(TileSlidingGameTile tile, Cell cell) => IsInBoard(cell) && GetData(cell.X, cell.Y) >= 0 && (GetTile(cell) ?? tile) == tile;

    public bool IsTileOnTargetPos(TileSlidingGameTile tile) => tile.id == GetData(tile.Pos.X, tile.Pos.Y);

    public bool CheckComplete() => tiles.TrueForAll(IsTileOnTargetPos);

    public void MoveTile(TileSlidingGameTile tile, Cell dir)
    {
        tile.Select(false);
        Cell target = tile.Pos;
        while (dir != default && EnablePutTile(tile, target + dir) && (tile.IsIce || target == tile.Pos))
        {
            target += dir;
        }

        if (target == tile.Pos)
        {
            tile.Act("Blocked");
            level.Announce("Blocked");
        }
        else
        {
            StartRoutine(CoMoveTile(tile, target));
        }
    }

    public void SetTilePos(TileSlidingGameTile tile, Vector3 point, bool isFixToGrid)
    {
        tile.Pos = PointToGrid(point);
        tile.Transform.LocalPosition = isFixToGrid ? GridToPoint(tile.Pos) : point with { Z = 0 };
        GameController.Instance.SortSprites(tile.Object, gridSize.Y - tile.Pos.Y);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        foreach (TileSlidingGameTile tile in tiles)
        {
            tile.Init(this);
            SetTilePos(tile, tile.Transform.LocalPosition, isFixToGrid: true);

            // A tile that begins on its mark shows what the marks are for.
            tile.SetOn(IsTileOnTargetPos(tile));
        }
    }

    // Finger: from a touch to a tile and a direction.

    /// <summary>However a touch ends, also by a pause, its tile is let go.</summary>
    protected override void FrameStep()
    {
        base.FrameStep();
        if (!isTouching)
        {
            draggingTile?.Select(false);
            draggingTile = null;
        }
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        (touchStartPt, draggingTile) = (touchPt, GetTile(PointToGrid(touchPt)));
        draggingTile?.Select(true);
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        Vector2 way = touchPt - touchStartPt;
        float side = MathF.Abs(way.X) >= MathF.Abs(way.Y) ? tileSize.X : tileSize.Y;
        if (draggingTile is not null && Swipe.DirectionOf(way, side * DragDetectRatio) is { } dir)
        {
            MoveTile(draggingTile, dir);
            CancelTouch();
        }
    }

    // View: sliding, lighting up and the end.

    private IEnumerator CoMoveTile(TileSlidingGameTile tile, Cell target)
    {
        level.SetInputState(false);
        tile.SetOn(false);
        Vector3 end = GridToPoint(target);
        yield return this.CoSlide(tile.Transform, target, Vector3.Distance(GridToPoint(tile.Pos), end) / tileSize.X * MoveTime);

        SetTilePos(tile, end, isFixToGrid: true);
        if (!MoveEnd(tile))
        {
            level.SetInputState(true);
        }
    }

    /// <summary>Returns whether the puzzle is solved.</summary>
    private bool MoveEnd(TileSlidingGameTile tile)
    {
        SoundManager.Instance.PlaySE("Switch2");
        bool isOn = IsTileOnTargetPos(tile);
        tile.SetOn(isOn);
        if (isOn)
        {
            GameController.Instance.SoundAndVibration("SwitchOn", Vibration.Mode.Peek);
            tile.Act("Placed");
            level.Announce("Placed");
        }
        else if (GetData(tile.Pos.X, tile.Pos.Y) > 0)
        {
            level.Announce("Misplaced");
        }

        if (!CheckComplete())
        {
            return false;
        }

        SoundManager.Instance.PlaySE("Solved2");
        if (doorPuzzle is null)
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            level.Announce("Solved");
            doorPuzzle.Complete(DoorTime);
        }

        return true;
    }
}
