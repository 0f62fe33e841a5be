/*
 * Builds a sum puzzle's tiles and targets from a record and handles taps on them. StartGame does
 * the whole layout in place of the start step, so it must run before the first touch. After that
 * TouchDown stops taps on fixed tiles, leaves the others to the base class and then looks for a
 * win.
 */
using Tamsel.Data;

namespace Tamsel;

/// <summary>A sum puzzle that is laid out from a record. A tap on a fixed tile announces "Fixed". Without a door, the solved puzzle wins the
/// floor.</summary>
public sealed class SpSumPuzzle : SumPuzzle
{
    public SpSumPuzzleTile tileTemplate = null!;
    public SpSumPuzzleSum sumTemplate = null!;

    /// <summary>The targets from 3 upwards.</summary>
    public List<Sprite> sumImages = [];

    /// <summary>The numbers from -1 downwards.</summary>
    public List<Sprite> minusImages = [];

    private const int LeastTarget = 3;

    public SpSumPuzzleData? data { get; private set; }

    public Cell targetNums { get; private set; }

    protected override Cell Targets => targetNums;

    public void StartGame(SpSumPuzzleData data)
    {
        (this.data, gridSize, targetNums, tiles) = (data, data.boardSize, data.targetSum, []);
        for (int y = 0; y < gridSize.Y; y++)
        {
            for (int x = 0; x < gridSize.X; x++)
            {
                // The record needs a node for every cell of the board, since AddTile reads the
                // node without a null check.
                AddTile(data.GetNode(new Cell(x, y))!);
            }
        }

        // Column targets stand one row past the last, row targets in column -1, so neither covers
        // a tile.
        sumX = [.. Enumerable.Range(0, gridSize.X).Select(x => AddSum(new Cell(x, gridSize.Y), targetNums.X))];
        sumY = [.. Enumerable.Range(0, gridSize.Y).Select(y => AddSum(new Cell(-1, y), targetNums.Y))];
        Transform.LocalScale = new Vector3(gridSize.X switch { 5 => 0.88f, 3 => 1.2f, _ => 1 });
        this.NameCells();
    }

    protected override void StartStep()
    {
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        if (GetTile(PointToGrid(touchPt)) is SpSumPuzzleTile { IsFixed: true } tile)
        {
            lastTouchPoint = touchPt;
            tile.Get<ClipPlayer>()?.PlayIfAny("Fixed");
            level.Announce("Fixed");
            return;
        }

        base.TouchDown(touchPt);
        // Checked after the base class has handled the tap, so that its effect counts.
        if (doorPuzzle is null && CheckComplete())
        {
            level.CompleteAfter("Solved");
        }
    }

    private void AddTile(SpSumPuzzleDataNode node)
    {
        SpSumPuzzleTile tile = this.Place(tileTemplate, node.pos);
        tile.Init(this, node.pos, node.num);
        tiles.Add(tile);
        if (node.isFixed)
        {
            tile.Fix();
        }
    }

    private SpSumPuzzleSum AddSum(Cell cell, int target)
    {
        SpSumPuzzleSum view = this.Place(sumTemplate, cell);
        // Target 3 takes picture 0 and target 5 picture 2. A target below 3 or past the end of the
        // list throws.
        view.Init(sumImages[target - LeastTarget]);
        return view;
    }
}
