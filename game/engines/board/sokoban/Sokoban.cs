namespace Tamsel;

/// <summary>Each swipe moves the hero one cell, and he pushes what stands before him. It is won when every cup stands on a target. The hero
/// (<see cref="SokobanPlayer"/>), the <see cref="SokobanObstacle"/>s and the <see cref="SokobanTarget"/>s are children of the board, and a
/// button calls <see cref="Undo"/>; level 210 shows it. Rows are drawn from order 0 downwards, so the floor belongs into the layer Bg and the
/// targets get a low order. The scene may answer Tapped, Step, Pushed, Parked, Blocked, Stuck (a cup can never reach a target again), Undone
/// and Solved (<see cref="PuzzleShow"/>).</summary>
public class Sokoban : GameBoard
{
    /// <summary>The way that a swipe must cover on one axis.</summary>
    public float touchDetectLen = 1;

    /// <summary>The seconds of one step.</summary>
    public float moveTime = 0.1f;

    internal const int OrdersInRow = 10;

    private static readonly Cell[] Steps = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];

    /// <summary>The cells from which a cup could be pushed to a target if only the walls were in its way.</summary>
    private readonly HashSet<Cell> hopefulCells = [];
    private Vector2 touchVec;
    private bool isMoved;

    public Sokoban() => keys = new();

    public SokobanPlayer player { get; private set; } = null!;

    public List<SokobanObstacle> obstacles { get; private set; } = [];

    public List<SokobanTarget> targets { get; private set; } = [];

    /// <summary>The recorded positions, oldest first. Those from <see cref="historyIndex"/> on have been undone.</summary>
    public List<SokobanHistory> histories { get; } = [];

    public int historyIndex { get; private set; }

    public bool IsStuck => obstacles.Exists(o => o.type == SokobanObstacle.Type.Cup && !hopefulCells.Contains(o.Pos));

    public SokobanObstacle? GetObstacle(Cell pos) => obstacles.Find(o => o.Pos == pos && !o.IsDead);

    public SokobanObstacle? GetObstacleById(int id) => obstacles.Find(o => o.id == id);

    public SokobanTarget? GetTarget(Cell pos) => targets.Find(target => target.Pos == pos);

    public void UpdateTargetHighlight() => targets.ForEach(target => target.ShowHighlight(GetObstacle(target.Pos) is not null));

    public void Undo()
    {
        if (!level.disableInput && historyIndex > 1)
        {
            level.PlaySound("Cancel");
            historyIndex--;
            SetBoardWithHistory(histories[historyIndex - 1]);
            Announce("Undone");
        }
    }

    protected override void StartStep()
    {
        player = Object.GetBelow<SokobanPlayer>()!;
        player.SetPos(PointToGrid(player.Transform.LocalPosition), this, true);
        (obstacles, targets) = (Object.GetAllBelow<SokobanObstacle>(), Object.GetAllBelow<SokobanTarget>());
        foreach ((int index, SokobanObstacle o) in obstacles.Index())
        {
            o.id = index + 1;
            o.SetPos(PointToGrid(o.Transform.LocalPosition), this, true);
        }

        foreach (SokobanTarget target in targets)
        {
            target.SetPos(PointToGrid(target.Transform.LocalPosition), this, true);
            if (IsForCup(target))
            {
                MarkHopeful(target.Pos);
            }
        }

        SaveHistory();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        (isMoved, touchVec) = (false, Vector2.Zero);
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        touchVec += deltaTouchMove;
        if (!isMoved && Swipe.DirectionOf(touchVec, touchDetectLen) is { } direction)
        {
            MovePlayer(direction);
            isMoved = true;
        }
    }

    protected override void TouchUp(Vector2 touchPt)
    {
        if (!isMoved)
        {
            Announce("Tapped");
        }
    }

    protected override void KeyDown(Cell direction) => MovePlayer(direction);

    protected virtual void MovePlayer(Cell v)
    {
        player.Face(v);
        Cell next = player.Pos + v;
        SokobanObstacle? o = GetObstacle(next);
        if (!IsInBoard(next) || (o is not null && !CanPush(o, v)))
        {
            Announce("Blocked");
            return;
        }

        if (o is not null)
        {
            o.SetPos(next + v, this, false);
            StartRoutine(CoObstacleMove(o, moveTime));
        }

        CancelTouch();
        player.SetPos(next, this, false);
        StartRoutine(CoPlayerMove(moveTime));
        SaveHistory();
        Announce(o is null ? "Step" : o.type == SokobanObstacle.Type.Cup && GetTarget(o.Pos) is not null ? "Parked" : "Pushed");
    }

    protected bool CanPush(SokobanObstacle o, Cell v) => o.type != SokobanObstacle.Type.Wall && IsInBoard(o.Pos + v) && GetObstacle(o.Pos + v) is null;

    protected virtual IEnumerator CoPlayerMove(float time)
    {
        level.SetInputState(false);
        level.PlaySound("Landing2");
        player.Get<ClipPlayer>()?.PlayIfAny("Step");
        yield return this.CoSlide(player.Transform, player.Pos, time);
        player.SetPos(player.Pos, this, true);
        if (CheckComplete())
        {
            Complete();
        }
        else
        {
            level.SetInputState(true);
        }
    }

    protected virtual IEnumerator CoObstacleMove(SokobanObstacle o, float time)
    {
        level.PlaySEInList("Push");
        yield return this.CoSlide(o.Transform, o.Pos, time);
        o.SetPos(o.Pos, this, true);
        if (o.type == SokobanObstacle.Type.Cup && GetTarget(o.Pos) is not null)
        {
            GameController.Instance.SoundAndVibration("SwitchOn", Quorvik.Module.Vibration.Mode.Peek);
        }

        UpdateTargetHighlight();
        ShowMood(o);
    }

    protected virtual void SaveHistory()
    {
        histories.RemoveRange(historyIndex, histories.Count - historyIndex);
        histories.Add(new SokobanHistory(
            new SokobanHistoryNode(player.Pos, 0, false), obstacles.ConvertAll(o => new SokobanHistoryNode(o.Pos, o.id, o.IsDead)), player.HasSword));
        historyIndex++;
    }

    protected virtual void SetBoardWithHistory(SokobanHistory h)
    {
        player.SetPos(h.player.Pos, this, true);
        player.SetSword(h.HasSword);
        foreach (SokobanHistoryNode node in h.obstacles)
        {
            SokobanObstacle o = GetObstacleById(node.id)!;
            o.SetPos(node.Pos, this, true);
            o.SetDead(node.IsDead);
            ShowMood(o);
        }

        UpdateTargetHighlight();
    }

    protected virtual bool CheckComplete() => obstacles.TrueForAll(o => o.type != SokobanObstacle.Type.Cup || GetTarget(o.Pos) is not null);

    protected virtual void Complete() => level.CompleteAfter("Solved");

    /// <summary>Whether a cup may end there.</summary>
    protected virtual bool IsForCup(SokobanTarget target) => true;

    /// <summary>A dead end is shown for as long as it lasts, whatever else happens.</summary>
    protected void Announce(string state)
    {
        if (!IsStuck)
        {
            level.Announce(state);
        }
        else if (level.Get<ClipPlayer>()?.Playing != "Stuck")
        {
            level.Announce("Stuck");
        }
    }

    /// <summary>A cup may have the states Parked and Stuck besides its Default.</summary>
    protected void ShowMood(SokobanObstacle o)
    {
        string mood = GetTarget(o.Pos) is not null ? "Parked" : hopefulCells.Contains(o.Pos) ? "Default" : "Stuck";
        if (o.type == SokobanObstacle.Type.Cup && o.Get<ClipPlayer>() is { } clips && clips.Playing != mood)
        {
            clips.PlayIfAny(mood);
        }
    }

    /// <summary>Pulls a cup backwards from this cell: it needs a free cell for itself, and one behind that for the hero.</summary>
    private void MarkHopeful(Cell cell)
    {
        if (hopefulCells.Add(cell))
        {
            foreach (Cell step in Steps.Where(step => IsFloor(cell + step) && IsFloor(cell + step + step)))
            {
                MarkHopeful(cell + step);
            }
        }
    }

    private bool IsFloor(Cell cell) => IsInBoard(cell) && GetObstacle(cell)?.type != SokobanObstacle.Type.Wall;
}
