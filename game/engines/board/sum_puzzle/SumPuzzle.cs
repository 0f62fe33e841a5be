using Quorvik.Module;

namespace Tamsel;

/// <summary>Numbers are switched on and off until every row and column has its sum. A scene puts one <see cref="SumPuzzleTile"/> for each cell
/// below it, with a background in a lower layer, and a <see cref="SumPuzzleSumView"/> beside each line. A tile may have the states "On" and "Off".
/// It announces "TooMuch" when a tap overshoots a line, else "Line" when it makes one right, and "Solved".</summary>
public class SumPuzzle : GameBoard
{
    /// <summary>The digits from 1 upwards.</summary>
    public List<Sprite> NumOnSprites = [];
    public List<Sprite> NumOffSprites = [];
    public Sprite tileOn = null!;
    public Sprite tileOff = null!;

    /// <summary>For the columns from the left, and for the rows from the bottom.</summary>
    public List<SumPuzzleSumView> sumX = [];
    public List<SumPuzzleSumView> sumY = [];
    public DoorPuzzle? doorPuzzle;
    public int TargetNum = 5;

    public List<SumPuzzleTile> tiles { get; protected set; } = [];

    /// <summary>The sum of a column and that of a row.</summary>
    protected virtual Cell Targets => new(TargetNum, TargetNum);

    public SumPuzzleTile? GetTile(Cell pos) => tiles.Find(tile => tile.Pos == pos);

    public bool CheckComplete() => sumX.Concat(sumY).All(view => view.IsOn);

    protected override void StartStep()
    {
        tiles = Object.GetAllBelow<SumPuzzleTile>();
        tiles.ForEach(tile => tile.Init(this));
        UpdateSums();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (GetTile(PointToGrid(touchPt)) is not { } tile)
        {
            return;
        }

        tile.Pressed();
        UpdateSums();
        (int column, int row) = (ColumnSum(tile.Pos.X), RowSum(tile.Pos.Y));
        bool isLineRight = column == Targets.X || row == Targets.Y;
        if (isLineRight)
        {
            SoundManager.Instance.PlaySE("SwitchOn");
        }

        if (CheckComplete())
        {
            SoundManager.Instance.PlaySE("Solved2");
            level.Announce("Solved");
            doorPuzzle?.Complete(1);
        }
        else if (tile.IsOn && (column > Targets.X || row > Targets.Y))
        {
            level.Announce("TooMuch");
        }
        else if (isLineRight)
        {
            level.Announce("Line");
        }
    }

    /// <summary>Every line is looked at, since one may be right before any of its tiles is tapped.</summary>
    protected void UpdateSums()
    {
        for (int x = 0; x < sumX.Count; x++)
        {
            sumX[x].UpdateView(ColumnSum(x) == Targets.X);
        }

        for (int y = 0; y < sumY.Count; y++)
        {
            sumY[y].UpdateView(RowSum(y) == Targets.Y);
        }
    }

    private int ColumnSum(int x) => tiles.Where(tile => tile.IsOn && tile.Pos.X == x).Sum(tile => tile.Num);

    private int RowSum(int y) => tiles.Where(tile => tile.IsOn && tile.Pos.Y == y).Sum(tile => tile.Num);
}
