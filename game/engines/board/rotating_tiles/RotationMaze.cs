using Quorvik.Engine;

namespace Tamsel;

/// <summary>A grid of tiles that turn by a quarter with each tap, until each lies as its answer says. It cannot be lost.
/// <para>A scene gives it <c>gridSize</c> and <c>tileSize</c>, and lays out <see cref="RotationMazeTile"/>s below it as a board. It announces
/// (<see cref="PuzzleShow"/>) "Solved". Runs say <c>tap Works[0 2]</c>. Level 146 is an example.</para></summary>
public class RotationMaze : GameBoard
{
    /// <summary>Whether the tiles start turned by the chance of <see cref="randomSeed"/>, which is the same in every play.</summary>
    public bool IsInitRandom;
    public int randomSeed;

    /// <summary>Whether the present touch began on a tile.</summary>
    private bool isTileSelected;

    public List<RotationMazeTile> tiles { get; private set; } = [];

    public RotationMazeTile? GetTile(Cell cell) => IsInBoard(cell) ? tiles.Find(tile => tile.Pos == cell) : null;

    public virtual void InitRandom()
    {
        RandomEx chance = new(randomSeed);
        tiles.ForEach(tile => tile.SetRatation(chance.Range(0, 4) * 90));
    }

    public virtual bool CheckComplete() => tiles.TrueForAll(tile => tile.CheckAnswer());

    public virtual void Complete() => level.CompleteAfter("Solved");

    protected override void CreateStep()
    {
        base.CreateStep();
        tiles = Object.GetAllBelow<RotationMazeTile>(hiddenToo: true);
    }

    protected override void StartStep()
    {
        if (IsInitRandom)
        {
            InitRandom();
        }
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        RotationMazeTile? tile = GetTile(PointToGrid(touchPt));
        isTileSelected = tile is not null;
        if (tile is not null)
        {
            tile.Rotate();
            SoundManager.Instance.PlaySE("Switch2");
        }
    }

    /// <summary>The tiles are judged when the finger has lifted, or when a dialog that took it away has closed.</summary>
    protected override void FrameStep()
    {
        base.FrameStep();
        if (isTileSelected && !isTouching && !level.disableInput)
        {
            isTileSelected = false;
            if (CheckComplete())
            {
                Complete();
            }
        }
    }
}
