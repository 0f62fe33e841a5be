namespace Tamsel;

/// <summary>The bottom row of a bonus game: undo, redo and hint, or in their place the bar that steps through the solution.</summary>
public sealed class BonusGameMenu : SceneComponent
{
    public BonusGameLevel level = null!;
    public SceneObject playButtons = null!;
    public Button buttonUndo = null!;
    public Button buttonRedo = null!;
    public SceneObject solveController = null!;
    public Label solveControllerText = null!;
    public Button solveControllerPrevButton = null!;
    public Button solveControllerNextButton = null!;

    /// <summary>The hand that shows the way out of a dead end, or back into a play that was lost. It goes with the next step.</summary>
    public SceneObject undoPointer = null!;

    /// <summary>None until the game has laid out its stage.</summary>
    internal IBonusHistory? History { get; set; }

    private IBonusHistory? AtRest => History is { IsBusy: false } && !level.IsFinished ? History : null;

    /// <summary>A second finger must not change the board under the first.</summary>
    private IBonusHistory? InPlay => level.disableInput || World.Device.Touches.Count > 1 ? null : AtRest;

    public void OnPressUndoButton() => InPlay?.Undo();

    public void OnPressRedoButton() => InPlay?.Redo();

    public void OnPressHintButton()
    {
        if (InPlay is { } history)
        {
            level.OfferHint(history.StartSolveMode);
        }
    }

    public void OnPressSolvePrevButton() => AtRest?.SolvePrev();

    public void OnPressSolveNextButton() => AtRest?.SolveNext();

    public void StopSolveMode() => AtRest?.StopSolveMode();

    internal void UpdateHistoryButton(int position, int count)
    {
        (playButtons.Active, solveController.Active, undoPointer.Active) = (true, false, false);
        (buttonUndo.Interactable, buttonRedo.Interactable) = (position > 1, position < count);
    }

    internal void UpdateSolveUIs(int position, int count)
    {
        (playButtons.Active, solveController.Active, undoPointer.Active) = (false, true, false);
        (solveControllerPrevButton.Interactable, solveControllerNextButton.Interactable) = (position > 1, position < count);
        solveControllerText.Text = $"{position}/{count}";
    }
}
