namespace Tamsel;

/// <summary>A pile of pieces. A tap breaks one, and what it carried falls. The pile must end exactly with the row <see cref="CompleteLine"/>,
/// and a column that has become too low loses the level. The scene puts one <see cref="BreakBlock"/> for each piece directly below the board,
/// each in the middle of its lower left cell, and has a sound "Break". The cast may answer the states Broken, Landed, Failed and Solved
/// (see <see cref="PuzzleShow"/>).</summary>
public class BreakBlockGame : GameBoard
{
    private const float FallTimePerRow = 0.2f;

    /// <summary>The row that must be full, with nothing on it. It must lie below the board's top row.</summary>
    public int CompleteLine = 3;

    /// <summary>A hidden object, copied into the cells that can no longer be filled.</summary>
    public SceneObject blinkerTemplate = null!;

    private List<BreakBlock> blocks = [];

    private IEnumerable<int> Columns => Enumerable.Range(0, gridSize.X);

    public BreakBlock? GetBlock(Cell cell) => blocks.Find(block => block.IsInGrid(cell));

    public void Fall() => StartRoutine(CoFall());

    public bool CheckComplete() => Columns.All(x => IsFilled(x, CompleteLine) && !IsFilled(x, CompleteLine + 1));

    public bool CheckFailed() => CompleteLine >= gridSize.Y - 1 || Columns.Any(IsTooLow);

    public virtual void Complete()
    {
        SoundManager.Instance.PlaySE("Solved2");
        GameController.Instance.DelayedAction(() => level.CompleteAfter("Solved"), 0.5f);
    }

    protected override void StartStep()
    {
        blocks = Object.GetAllBelow<BreakBlock>();
        foreach (BreakBlock block in blocks)
        {
            block.Init(this);
            block.Pos = PointToGrid(block.pivotPosition);
        }
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        if (GetBlock(PointToGrid(touchPt)) is { } block)
        {
            block.Break();
            level.PlaySEInList("Break");
            GameController.Instance.VibrationPop();
            level.Announce("Broken");
            Fall();
        }
    }

    private bool IsFilled(int x, int y) => GetBlock(new Cell(x, y)) is not null;

    private bool IsTooLow(int x) => !Enumerable.Range(CompleteLine, gridSize.Y - CompleteLine).Any(y => IsFilled(x, y));

    /// <summary>A piece that falls late may free one that was asked before it, so all are asked until none moves.</summary>
    private void Settle()
    {
        List<BreakBlock> pile = blocks.FindAll(block => !block.IsDead);
        int heights;
        do
        {
            heights = pile.Sum(block => block.Pos.Y);
            pile.ForEach(block => block.FallCheck());
        }
        while (pile.Sum(block => block.Pos.Y) < heights);
    }

    private IEnumerator CoFall()
    {
        level.SetInputState(false);
        Settle();
        int steps = blocks.Where(block => !block.IsDead).Select(Drop).DefaultIfEmpty().Max();
        yield return steps * FallTimePerRow;
        if (steps > 0)
        {
            SoundManager.Instance.PlaySE("Switch2");
            level.Announce("Landed");
        }

        if (CheckComplete())
        {
            Complete();
        }
        else if (CheckFailed())
        {
            SetFailedBlink();
            level.Announce("Failed");
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, 0.5f);
        }
        else
        {
            level.SetInputState(true);
        }
    }

    /// <summary>Lets the picture of a piece follow it down, and returns by how many rows.</summary>
    private int Drop(BreakBlock block)
    {
        int rows = PointToGrid(block.pivotPosition).Y - block.Pos.Y;
        if (rows > 0)
        {
            Vector3 start = block.Transform.LocalPosition;
            GameController.Instance.TimeAction(rows * FallTimePerRow,
                t => block.Transform.LocalPosition = start with { Y = start.Y - (rows * tileSize.Y * float.Min(t, 1)) });
        }

        return rows;
    }

    private void SetFailedBlink()
    {
        foreach (int x in Columns.Where(IsTooLow))
        {
            for (int y = CompleteLine; y >= 0 && !IsFilled(x, y); y--)
            {
                SceneObject blinker = blinkerTemplate.Clone(Object);
                blinker.Transform.LocalPosition = GridToPoint(new Cell(x, y));
                blinker.Active = true;
            }
        }
    }
}
