using Tamsel.Data;

namespace Tamsel;

/// <summary>A memory maze that is laid out from a record, between a row for the start and a row of goals.</summary>
public sealed class SpMemoryMaze : MemoryMazeBoard
{
    public SpMemoryMazeTile tileTemplate = null!;
    public SpMemoryMazeTile startTile = null!;

    /// <summary>The two banks. They are children of the maze.</summary>
    public Transform floorStartSide = null!;
    public Transform floorGoalSide = null!;

    /// <summary>A grid with so many rows lies one tile lower.</summary>
    private const int ShortRows = 6;

    public SpMemoryMazeData? data { get; private set; }

    public void StartGame(SpMemoryMazeData data)
    {
        (this.data, tiles, gridSize) = (data, [], data.boardSize + new Cell(0, 2));
        int goalRow = gridSize.Y - 1;
        for (int y = 1; y <= goalRow; y++)
        {
            for (int x = 0; x < gridSize.X; x++)
            {
                SpMemoryMazeTile tile = this.Place(tileTemplate, new Cell(x, y));
                tile.IsGoalTile = y == goalRow;
                tile.Init(new Cell(x, y), tile.IsGoalTile || data.data[x + ((y - 1) * gridSize.X)], this);
                tiles.Add(tile);
            }
        }

        startTile.Init(new Cell(data.startX, 0), isCorrect: true, this);
        tiles.Add(startTile);
        startTile.Transform.LocalPosition = GridToPoint(startTile.pos);
        startTile.SetStartTileActive(false);
        startTile.SetTouchActive(true);

        Transform.Position = new Vector3(0, gridSize.Y == ShortRows ? -tileSize.Y : 0, 0);
        floorStartSide.LocalPosition = new Vector3(0, OriginPoint().Y - (0.6f * tileSize.Y), 0);
        floorGoalSide.LocalPosition = new Vector3(0, GridToPoint(new Cell(0, goalRow)).Y - (0.4f * tileSize.Y), 0);
        player.Transform.Position = startTile.Transform.Position + new Vector3(tileSize.X, -tileSize.Y, 0);
        this.NameCells();
    }

    protected override void StartStep()
    {
    }

    protected override void Complete()
    {
        level.PlaySound("Solved2");
        base.Complete();
    }
}
