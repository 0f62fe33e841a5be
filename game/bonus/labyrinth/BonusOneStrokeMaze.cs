using Corvane;

namespace Tamsel;

/// <summary>The labyrinth's board. It turns swipes and taps into moves, asks <see cref="OneStrokeMazeRules"/> what comes of them, and has
/// its pieces act that out.</summary>
public sealed partial class BonusOneStrokeMaze : GameBoard, IBonusGame<OneStrokeMazeHistory>
{
    public new BonusGameLevel level = null!;
    public SceneObject tutorialFingerTemplate = null!;

    /// <summary>The hand that shows who can still move when a walker is boxed in.</summary>
    public SceneObject friendPointer = null!;

    /// <summary>For each walker, who comes back to cheer when the stage is won.</summary>
    public List<SceneObject> curtainCalls = [];

    /// <summary>How far a finger must go for a swipe, in units of the board.</summary>
    public float touchDetectLen = 1;

    private OneStrokeMazeRules rules = null!;
    private BonusHistory<OneStrokeMazeHistory> histories = null!;
    private Vector2 touchStartPoint;

    /// <summary>Whether the finger that is down may still make a move. One touch makes one at most.</summary>
    private bool isTouched;

    public BonusOneStrokeMaze() => keys = new();

    /// <summary>Whether the board takes input: no move is being shown, and nobody is dead.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The position on the board, or the one that the move being shown has got to.</summary>
    public OneStrokeMazeHistory State { get; private set; }

    public OneStrokeMazePlayer CurrentPlayer => players.Find(player => player.id == State.SelectingPlayerId)!;

    bool IBonusGame<OneStrokeMazeHistory>.IsBusy => !IsActive;

    public void SetBoardFromState(OneStrokeMazeHistory state)
    {
        CreateBoardFromHistory(state);
        SetTurn(isMakeHistory: false);
    }

    public void ShowNextState(OneStrokeMazeHistory state)
    {
        if (rules.BeatsBetween(State, state) is [_, ..] beats)
        {
            StartRoutine(CoMove(beats, state));
        }
        else
        {
            SetBoardFromState(state);
        }
    }

    public void OnStopSolveMode() => SetTurn(isMakeHistory: false);

    protected override void StartStep()
    {
        List<OneStrokeMazeHistory> solution = [];
        if (!level.TryLoad(() => (rules, solution) = new BonusLabyrinthLevelMaster(World.Content).Load(level.Stage)))
        {
            return;
        }

        Init();
        histories = new BonusHistory<OneStrokeMazeHistory>(level, this, rules.Start, solution) { KeepsSeenSteps = true };
        SetBoardFromState(rules.Start);
        level.textHintCheckmark.GetAbove<Button>()!.Interactable = solution.Count > 1;
        tutorialFingerTemplate.Active = level.Stage == 1;
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        isTouched = IsActive;
        touchStartPoint = touchPt;
        int other = 1 - State.SelectingPlayerId;
        if (isTouched && State[other].Footprint.Has(PointToGrid(touchPt)))
        {
            Sound("ChangePlayer");
            CurrentPlayer.SetIdle();
            State = State with { SelectingPlayerId = other };
            CurrentPlayer.Act("Pleased");
            SetTurn(isMakeHistory: true);
        }
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        Vector2 touchVec = touchPt - touchStartPoint;
        (float across, float along) = (Math.Abs(touchVec.X), Math.Abs(touchVec.Y));
        if (IsActive && isTouched && Math.Max(across, along) >= touchDetectLen)
        {
            Move(State.Walker.Pos + (across >= along ? new Cell(Math.Sign(touchVec.X), 0) : new Cell(0, Math.Sign(touchVec.Y))));
        }
    }

    protected override void TouchUp(Vector2 touchPt)
    {
        Cell pos = PointToGrid(touchPt);
        if (IsActive && isTouched && pos == PointToGrid(touchStartPoint) && pos != OffBoard)
        {
            if (rules.Targets(State).Has(pos))
            {
                Move(pos);
            }
            else
            {
                NudgeWhatBars(CellSet.Of(pos));
            }
        }

        isTouched = false;
    }

    protected override void KeyDown(Cell direction)
    {
        if (IsActive)
        {
            Move(State.Walker.Pos + direction);
        }
    }

    private void Move(Cell pos)
    {
        isTouched = false;
        if (rules.Targets(State).Has(pos))
        {
            List<OneStrokeMazeBeat> beats = [];
            StartRoutine(CoMove(beats, rules.Move(State, pos, beats)));
        }
        else
        {
            StartRoutine(CoBounds(pos));
        }
    }

    /// <summary>Ends a turn: the stage is won, or the player is shown where he may go next.</summary>
    private void SetTurn(bool isMakeHistory)
    {
        (IsActive, isTouched, friendPointer.Active) = (true, false, false);
        if (isMakeHistory)
        {
            histories.CreateHistory(State);
        }

        ulong targets = rules.Targets(State);
        Highlight(histories.IsSolveMode ? 0 : targets);
        players.ForEach(player => player.Select(player.id == State.SelectingPlayerId));
        if (histories.IsSolveMode)
        {
            return;
        }

        if (State.IsComplete)
        {
            Complete();
        }
        else if (targets == 0)
        {
            ShowDeadEnd();
        }
    }

    private void Complete()
    {
        players.ForEach(player => curtainCalls[player.id].Active = true);
        level.CompleteStage();
    }
}
