using Platform.Input;

namespace Tamsel;

/// <content>How a level ends. The first end counts: an arrow that still flies cannot fail a level that was won.</content>
public partial class Level
{
    private Outcome outcome;
    private bool hidesCollectible;

    public bool IsComplete { get; set; }

    public bool IsFailed { get; set; }

    public bool IsFinished => IsComplete || IsFailed;

    Outcome IPlayable.Outcome => outcome == Outcome.Open && hidesCollectible && IsCollectibleOwned ? Outcome.Found : outcome;

    /// <summary>Whether it plays a scene in which nobody can do anything. That may be the joke after the last move, and the level is won at its end.</summary>
    internal virtual bool IsActing => outcome == Outcome.Open && !IsTapAwaited && (IsPausing ? !lastInputState : disableInput);

    /// <summary>Whether the player has the coin or the fairy of this level.</summary>
    private bool IsCollectibleOwned => User.Instance is { } user && (user.IsGoatCoin(data.level) || user.IsFairy(data.level));

    /// <summary>The header, or null when the level is played without the game around it.</summary>
    private static UIManager? Header => UIManager.Instance;

    public void Complete() => Complete("Fanfare", header => header.ShowVictory());

    public void CompleteWithDarkSound() => Complete("FanfareDark", header => header.ShowVictory());

    /// <summary>Wins the level without a fanfare; the music plays on.</summary>
    public void CompleteWithNoSound() => Complete(null, header => header.ShowVictory());

    /// <summary>Wins the level with a banner that is fixed to the screen, for levels whose camera moves.</summary>
    public void CompleteWithUIVictory() => Complete("Fanfare", header => header.ShowUIVictory());

    /// <summary>Wins the level with the special fanfare, and shows the message in place of the usual banner.</summary>
    public void CompleteSpecial(int messageId) => Complete("FanfareSpecial", header => header.ShowVictoryWithMessage(messageId));

    public void CompleteDark(int messageId) => Complete("FanfareDark", header => header.ShowVictoryWithMessage(messageId));

    /// <summary>Wins the level with the message and without a fanfare; the music plays on.</summary>
    public void CompleteFinal(int messageId) => Complete(null, header => header.ShowVictoryWithMessage(messageId));

    /// <summary>Locks the input, shows the failure banner and then restarts the level.</summary>
    public virtual void FailAndReloadLevel()
    {
        if (outcome == Outcome.Open)
        {
            SetInputState(false);
            Header?.DisableMapButton(true);
            Failed(GameController.Instance.ReloadLevel);
        }
    }

    /// <summary>Restarts a lost level without the failure banner, for scenes that have shown the defeat themselves.</summary>
    internal void LoseAndReload()
    {
        Decide(Outcome.Lost);
        GameController.Instance.ReloadLevel();
    }

    /// <summary>Shows the failure banner and calls back when it has closed. The caller locks the input, and decides whether the level restarts or
    /// goes on.</summary>
    public void Failed(Action? callback)
    {
        if (Decide(Outcome.Lost))
        {
            IsFailed = true;
            Header?.ShowFailed(() =>
            {
                callback?.Invoke();
                outcome = Outcome.Open;
            });
        }
    }

    /// <summary>Gives the star to a player who has given up looking for it.</summary>
    public void ForceAquireStar() => AquireStar(isShowPopup: true);

    /// <summary>Ends the level with its star found, and saves that.</summary>
    internal void AquireStar(bool isShowPopup, SpriteRenderer? found = null)
    {
        SetInputState(false);
        Decide(Outcome.Star);
        SavedProgress?.AquireStar(data);
        Header?.UpdateStarPanelView();
        if (isShowPopup)
        {
            ShowStarPopup(found);
        }
    }

    /// <summary>Shows the popup for the found star, unless the level had already ended in another way.</summary>
    /// <param name="found">The star's picture, if it is seen.</param>
    internal void ShowStarPopup(SpriteRenderer? found = null)
    {
        if (outcome == Outcome.Star)
        {
            Header?.findStarPopup.Show(found);
        }
    }

    /// <summary>Marks the level as won, locks the input and saves the progress. Returns false if the level had already ended.</summary>
    protected bool _Complete()
    {
        if (!Decide(Outcome.Won))
        {
            return false;
        }

        SetInputState(false);
        IsComplete = true;
        if (!data.IsBonusLevel)
        {
            SavedProgress?.StageCleared(data);
        }

        return true;
    }

    /// <summary>Records how the level has ended, for the play-throughs. Returns false if it had already ended.</summary>
    protected bool Decide(Outcome end)
    {
        bool isOpen = outcome == Outcome.Open;
        outcome = isOpen ? end : outcome;
        return isOpen;
    }

    private void Complete(string? sound, Action<UIManager> show)
    {
        if (!_Complete())
        {
            return;
        }

        if (Header is { } header)
        {
            show(header);
        }

        if (sound is not null)
        {
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE(sound);
        }
    }
}
