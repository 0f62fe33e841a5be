namespace Tamsel;

/// <summary>A path of invisible tiles among holes. It is shown while the hero stands on the start tile, and must then be walked from memory, one
/// tap a tile. The <see cref="MemoryMazeTile"/>s are children of the board; level 230 shows it. The scene may answer Shown (he is on the start
/// tile), Step, Fell, Refused (a tile out of reach), Early (the same before the start tile) and Solved (<see cref="PuzzleShow"/>).</summary>
public class MemoryMazeBoard : GameBoard
{
    /// <summary>The start tile while the path is shown.</summary>
    public Sprite startTileOn = null!;

    public Sprite startTileOff = null!;

    /// <summary>A safe tile under the hero.</summary>
    public Sprite tileOn = null!;

    /// <summary>A safe tile while the path is shown.</summary>
    public Sprite clearTile = null!;

    public MemoryMazePlayer player = null!;

    private static readonly Cell[] Steps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    public List<MemoryMazeTile> tiles { get; protected set; } = [];

    /// <summary>The tile from which the hero makes his next step, and to which he may not go straight back.</summary>
    public MemoryMazeTile? lastTile { get; private set; }

    public MemoryMazeTile? GetTile(Cell cell) => tiles.Find(tile => tile.pos == cell);

    protected override void StartStep()
    {
        tiles = Object.GetAllBelow<MemoryMazeTile>();
        tiles.ForEach(tile => tile.Init(this));
        MemoryMazeTile? start = tiles.Find(tile => tile.IsStartTile);
        start?.SetStartTileActive(false);
        start?.SetTouchActive(true);
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (GetTile(PointToGrid(touchPt)) is not { } tile)
        {
            return;
        }

        if (!tile.IsTouchActive)
        {
            level.Announce(lastTile is null ? "Early" : "Refused");
            return;
        }

        level.SetInputState(false);
        ShowClearTiles(false);
        ResetActiveTiles();
        StartRoutine(tile.IsCorrectTile ? CoMovePlayer(tile) : CoFallPlayer(tile));
    }

    protected virtual void Complete() => level.CompleteAfter("Solved");

    private void ShowClearTiles(bool on) => tiles.ForEach(tile => tile.ShowClearTile(on));

    private void ResetActiveTiles() => tiles.ForEach(tile => tile.SetTouchActive(false));

    /// <summary>Offers the neighbours, holes too.</summary>
    private void ActivateTile(MemoryMazeTile tile)
    {
        foreach (Cell step in Steps.Where(step => tile.pos + step != lastTile?.pos))
        {
            GetTile(tile.pos + step)?.SetTouchActive(true);
        }

        lastTile = tile;
    }

    private IEnumerator CoMovePlayer(MemoryMazeTile tile)
    {
        yield return player.CoMove(tile);
        if (tile.IsGoalTile)
        {
            Complete();
            yield break;
        }

        ActivateTile(tile);
        if (tile.IsStartTile)
        {
            level.PlaySound("SwitchOn");
            ShowClearTiles(true);
            player.OnStartTile();
        }
        else
        {
            tile.ShowTile(true);
        }

        level.Announce(tile.IsStartTile ? "Shown" : "Step");
        level.SetInputState(true);
    }

    private IEnumerator CoFallPlayer(MemoryMazeTile tile)
    {
        level.Announce("Fell");
        yield return player.CoFall(tile);
        level.FailAndReloadLevel();
    }
}
