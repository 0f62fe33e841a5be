namespace Tamsel;

/// <summary>A board of <see cref="Tile"/>s with one gap. The player slides them until their pieces of pipe lead from the entrance to the exit.</summary>
public class TileGameController : SceneComponent
{
    /// <summary>The width of a cell. Cell 1 1 lies in the middle of this object.</summary>
    public float tileSize = 4;

    /// <summary>Columns and rows.</summary>
    public Cell size;

    /// <summary>Where the way begins and ends, both beside the board, and its first direction.</summary>
    public Cell startTile;
    public Cell GoalTile;
    public Common.Dir startDir;

    /// <summary>Where another way may end.</summary>
    public Cell StarTile;

    private const float MoveTime = 0.2f;

    protected List<Tile> tiles { get; private set; } = [];

    public Tile? GetTile(int x, int y) => GetTile(new Cell(x, y));

    public Tile? GetTile(Cell pos)
    {
        foreach (Tile tile in tiles)
        {
            if (tile.pos == pos)
            {
                return tile;
            }
        }

        return null;
    }

    /// <summary>Pushes a tile, and all between it and the gap, one cell on. It is false if there is no gap on that side.</summary>
    public bool CheckSlide(Tile t, Common.Dir dir)
    {
        List<Tile> run = [];
        Tile? next = t;
        do
        {
            run.Add(next);
            next = GetTile(next.pos + Common.DirToVec(dir));
        }
        while (next is { type: not Tile.Type.None });

        if (next is null)
        {
            return false;
        }

        StartRoutine(CoSlide(run, next, Common.DirToVec(dir)));
        return true;
    }

    public Vector3 TilePosToCoordinate(Cell pos) => new(tileSize * (pos.X - 1), tileSize * (pos.Y - 1), 0);

    /// <summary>The tiles on the way to the exit, if it leads there.</summary>
    public List<Tile>? ResultPath() => Follow(GoalTile, out List<Tile> path) ? path : null;

    /// <summary>The same to the other end, with the tile there.</summary>
    public List<Tile>? ResultPathToStar() => Follow(StarTile, out List<Tile> path) ? path : null;

    /// <summary>Whether the way leads to a cell, and the tiles that it passes until there, or until a piece does not fit.</summary>
    protected bool Follow(Cell end, out List<Tile> path)
    {
        path = [];
        (Cell pos, Common.Dir dir) = (startTile, startDir);
        while (true)
        {
            pos += Common.DirToVec(dir);
            Tile? tile = GetTile(pos);
            dir = tile?.ExitDir(dir) ?? Common.Dir.None;
            if (tile is not null && (pos == end || dir != Common.Dir.None))
            {
                path.Add(tile);
            }

            if (pos == end || dir == Common.Dir.None)
            {
                return pos == end;
            }
        }
    }

    /// <summary>Tiles have been pushed. The player cannot touch anything until this says so.</summary>
    protected virtual void CheckComplete()
    {
        if (ResultPath() is null)
        {
            GameController.Instance.level.SetInputState(true);
        }
        else
        {
            GameController.Instance.level.Complete();
        }
    }

    protected override void CreateStep()
    {
        tiles = Object.GetAllBelow<Tile>(hiddenToo: true);
        tiles.ForEach(tile => tile.controller = this);
    }

    private IEnumerator CoSlide(List<Tile> run, Tile gap, Cell step)
    {
        GameController.Instance.level.SetInputState(false);
        SoundManager.Instance.PlaySE("Swing");
        float time = 0;
        while (time < MoveTime)
        {
            time = MathF.Min(time + World.FrameTime, MoveTime);
            foreach (Tile tile in run)
            {
                tile.Transform.LocalPosition = Vector3.Lerp(TilePosToCoordinate(tile.pos), TilePosToCoordinate(tile.pos + step), time / MoveTime);
            }

            yield return null;
        }

        gap.pos = run[0].pos;
        gap.Transform.LocalPosition = TilePosToCoordinate(gap.pos);
        run.ForEach(tile => tile.pos += step);
        yield return null;
        CheckComplete();
    }
}
