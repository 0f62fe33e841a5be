namespace Tamsel;

/// <summary>What a bonus game does for undo, redo and the hint.</summary>
/// <typeparam name="TState">A position: all that stands on the board between two moves. It never changes once it is recorded.</typeparam>
public interface IBonusGame<in TState>
{
    /// <summary>Whether a move or a step of the solution is still being shown. The buttons do nothing meanwhile.</summary>
    bool IsBusy => false;

    /// <summary>Whether a step of the solution is still being shown, which the buttons may cut short.</summary>
    bool IsShowing => IsBusy;

    /// <summary>Puts a position on the board at once.</summary>
    void SetBoardFromState(TState state);

    /// <summary>Shows the step of the solution that leads from the board to this position.</summary>
    void ShowNextState(TState state) => SetBoardFromState(state);

    /// <summary>The hint begins. The input is locked, and the start is put on the board next.</summary>
    void OnStartSolveMode()
    {
    }

    /// <summary>The hint is closed and the input free. Play goes on from the board as it stands, which may be won.</summary>
    void OnStopSolveMode();
}
