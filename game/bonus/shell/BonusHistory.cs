namespace Tamsel;

/// <summary>The positions of a stage: those the player has made, for undo and redo, and those of the stored solution, which the hint steps
/// through. Leaving the hint makes the solution so far his own play, unless he has seen no step of it. When a stage begins anew, undo still knows
/// the way back.</summary>
/// <typeparam name="TState">A position of the game.</typeparam>
public sealed class BonusHistory<TState> : IBonusHistory
{
    private readonly BonusGameLevel level;
    private readonly IBonusGame<TState> game;
    private readonly IReadOnlyList<TState> solution;

    /// <summary>What has been played of each stage, and not been won.</summary>
    private readonly Dictionary<int, List<TState>> played;
    private List<TState> history;

    /// <summary>Where the player stood when he opened the hint; 0 once he has seen a step of it.</summary>
    private int left;

    /// <summary>How many positions of the solution have been seen in this stage.</summary>
    private int seen = 1;

    /// <summary>Takes over the level's buttons.</summary>
    /// <param name="level">The root of the game's scene.</param>
    /// <param name="game">Who shows the positions.</param>
    /// <param name="start">What stands on the board now.</param>
    /// <param name="solution">From the start to the won board, one move apart.</param>
    public BonusHistory(BonusGameLevel level, IBonusGame<TState> game, TState start, IReadOnlyList<TState> solution)
    {
        (this.level, this.game, this.solution) = (level, game, [start, .. solution.Skip(1)]);
        played = PlayedIn(level.World);
        history = [.. played.GetValueOrDefault(level.Stage, []), start];
        historyIndex = history.Count;
        level.menuButtons.History = this;
        level.menuButtons.UpdateHistoryButton(historyIndex, historyIndex);
        level.menuButtons.undoPointer.Active = level.bonusGameController.ForgetDefeat() && historyIndex > 1;
    }

    /// <summary>Whether the steps of the solution that were seen and taken back can be redone after the hint.</summary>
    public bool KeepsSeenSteps { get; init; }

    /// <summary>The place of the position on the board, from 1: in the hint among those of the solution, and otherwise among those of all tries of this stage.</summary>
    public int historyIndex { get; private set; }

    public bool IsSolveMode { get; private set; }

    /// <summary>The position on the board.</summary>
    public TState Current => (IsSolveMode ? solution : history)[historyIndex - 1];

    bool IBonusHistory.IsBusy => game.IsBusy;

    bool IBonusHistory.IsHinting => IsSolveMode && historyIndex < solution.Count;

    /// <summary>The unfinished play of each stage since the program has started.</summary>
    public static Dictionary<int, List<TState>> PlayedIn(World world) => world.Own<Dictionary<int, List<TState>>>();

    /// <summary>Records the position after a move. What was undone before it is forgotten.</summary>
    public void CreateHistory(TState state)
    {
        history.RemoveRange(historyIndex, history.Count - historyIndex);
        history.Add(state);
        historyIndex = history.Count;
        UpdateButtons();
    }

    void IBonusHistory.Undo() => Step(-1, history.Count, game.SetBoardFromState);

    void IBonusHistory.Redo() => Step(1, history.Count, game.SetBoardFromState);

    void IBonusHistory.SolvePrev() => Step(-1, solution.Count, game.SetBoardFromState);

    void IBonusHistory.SolveNext()
    {
        Step(1, solution.Count, game.ShowNextState);
        if (historyIndex == solution.Count)
        {
            level.StartRoutine(CoWin());
        }
    }

    void IBonusHistory.StartSolveMode()
    {
        SoundManager.Instance.PlaySE("Solved");
        level.SetInputState(false);
        (IsSolveMode, left, historyIndex) = (true, historyIndex, 1);
        game.OnStartSolveMode();
        game.SetBoardFromState(Current);
        UpdateButtons();
    }

    void IBonusHistory.StopSolveMode()
    {
        IsSolveMode = false;
        if (left > 0)
        {
            historyIndex = left;
            game.SetBoardFromState(Current);
        }
        else
        {
            history = [.. solution.Take(KeepsSeenSteps ? seen : historyIndex)];
        }

        UpdateButtons();
        level.SetInputState(true);
        game.OnStopSolveMode();
    }

    void IBonusHistory.Forget() => played.Remove(level.Stage);

    /// <summary>Who has seen the last step has nothing left to do.</summary>
    private IEnumerator CoWin()
    {
        yield return 1f;
        while (game.IsShowing)
        {
            yield return null;
        }

        if (IsSolveMode && historyIndex == solution.Count)
        {
            level.menuButtons.StopSolveMode();
        }
    }

    private void Step(int way, int count, Action<TState> show)
    {
        if (historyIndex + way >= 1 && historyIndex + way <= count)
        {
            historyIndex += way;
            (seen, left) = IsSolveMode ? (Math.Max(seen, historyIndex), 0) : (seen, left);
            UpdateButtons();
            show(Current);
            SoundManager.Instance.PlaySE(way < 0 ? "Cancel" : "Reset");
        }
    }

    private void UpdateButtons()
    {
        if (IsSolveMode)
        {
            level.menuButtons.UpdateSolveUIs(historyIndex, solution.Count);
        }
        else
        {
            played[level.Stage] = history[..historyIndex];
            level.menuButtons.UpdateHistoryButton(historyIndex, history.Count);
        }
    }
}
