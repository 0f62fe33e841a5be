namespace Tamsel;

/// <summary>The positions of a stage: those the player has made, for undo and redo, and those of the stored solution, which the hint steps
/// through. Leaving the hint makes the solution so far his own play.</summary>
/// <typeparam name="TState">A position of the game.</typeparam>
public sealed class BonusHistory<TState> : IBonusHistory
{
    private readonly BonusGameLevel level;
    private readonly IBonusGame<TState> game;
    private readonly IReadOnlyList<TState> solution;
    private List<TState> history = [];

    /// <summary>How many positions of the solution have been seen in this stage.</summary>
    private int seen = 1;

    /// <summary>Takes over the level's buttons.</summary>
    /// <param name="level">The root of the game's scene.</param>
    /// <param name="game">Who shows the positions.</param>
    /// <param name="start">What stands on the board now.</param>
    /// <param name="solution">From the start to the won board, one move apart.</param>
    public BonusHistory(BonusGameLevel level, IBonusGame<TState> game, TState start, IReadOnlyList<TState> solution)
    {
        (this.level, this.game, this.solution) = (level, game, solution);
        level.menuButtons.History = this;
        CreateHistory(start);
    }

    /// <summary>Whether the steps of the solution that were seen and taken back can be redone after the hint.</summary>
    public bool KeepsSeenSteps { get; init; }

    /// <summary>The number of positions up to and including the one on the board.</summary>
    public int historyIndex { get; private set; }

    public bool IsSolveMode { get; private set; }

    /// <summary>The position on the board.</summary>
    public TState Current => IsSolveMode && historyIndex > 1 ? solution[historyIndex - 1] : history[historyIndex - 1];

    bool IBonusHistory.IsBusy => game.IsBusy;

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

    void IBonusHistory.SolveNext() => Step(1, solution.Count, game.ShowNextState);

    void IBonusHistory.StartSolveMode()
    {
        SoundManager.Instance.PlaySE("Solved");
        level.SetInputState(false);
        (IsSolveMode, historyIndex) = (true, 1);
        game.OnStartSolveMode();
        game.SetBoardFromState(Current);
        UpdateButtons();
    }

    void IBonusHistory.StopSolveMode()
    {
        history = [history[0], .. solution.Take(1..(KeepsSeenSteps ? seen : historyIndex))];
        IsSolveMode = false;
        UpdateButtons();
        level.SetInputState(true);
        game.OnStopSolveMode();
    }

    private void Step(int way, int count, Action<TState> show)
    {
        if (historyIndex + way >= 1 && historyIndex + way <= count)
        {
            historyIndex += way;
            seen = IsSolveMode ? Math.Max(seen, historyIndex) : seen;
            show(Current);
            UpdateButtons();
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
            level.menuButtons.UpdateHistoryButton(historyIndex, history.Count);
        }
    }
}
