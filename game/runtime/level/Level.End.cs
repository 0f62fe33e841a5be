using Platform.Input;

namespace Tamsel;

/// <content>How a level ends. What comes first counts: an arrow that still flies cannot fail a level that was won.</content>
public partial class Level
{
    private Outcome outcome;
    private bool hidesCollectible;

    public bool IsComplete { get; set; }

    public bool IsFailed { get; set; }

    public bool IsFinished => IsComplete || IsFailed;

    Outcome IPlayable.Outcome => outcome == Outcome.Open && hidesCollectible && IsCollectibleOwned ? Outcome.Found : outcome;

    /// <summary>Whether the player has the coin or the fairy of this level.</summary>
    private bool IsCollectibleOwned => User.Instance is { } user && (user.IsGoatCoin(data.level) || user.IsFairy(data.level));

    /// <summary>A level that is played alone has none.</summary>
    private static UIManager? Header => UIManager.Instance;

    public void Complete() => Complete("Fanfare", header => header.ShowVictory());

    public void CompleteWithDarkSound() => Complete("FanfareDark", header => header.ShowVictory());

    /// <summary>The music plays on.</summary>
    public void CompleteWithNoSound() => Complete(null, header => header.ShowVictory());

    /// <summary>The banner hangs on the screen and not in the scene.</summary>
    public void CompleteWithUIVictory() => Complete("Fanfare", header => header.ShowUIVictory());

    /// <summary>An end with a text of its own.</summary>
    public void CompleteSpecial(int messageId) => Complete("FanfareSpecial", header => header.ShowVictoryWithMessage(messageId));

    public void CompleteDark(int messageId) => Complete("FanfareDark", header => header.ShowVictoryWithMessage(messageId));

    /// <summary>The music plays on.</summary>
    public void CompleteFinal(int messageId) => Complete(null, header => header.ShowVictoryWithMessage(messageId));

    /// <summary>The player tries again from the beginning.</summary>
    public virtual void FailAndReloadLevel()
    {
        if (outcome == Outcome.Open)
        {
            SetInputState(false);
            Header?.DisableMapButton(true);
            Failed(GameController.Instance.ReloadLevel);
        }
    }

    /// <summary>The same without a word, when he has seen what went wrong.</summary>
    internal void LoseAndReload()
    {
        Decide(Outcome.Lost);
        GameController.Instance.ReloadLevel();
    }

    /// <summary>Tells the player that it went wrong. What follows is up to the caller, who also keeps him from touching things:
    /// he may begin anew, or go on and still win.</summary>
    public void Failed(Action? callback)
    {
        if (Decide(Outcome.Lost))
        {
            IsFailed = true;
            Header?.ShowFailed(() =>
            {
                outcome = Outcome.Open;
                callback?.Invoke();
            });
        }
    }

    /// <summary>The player gives up looking for the star and gets it.</summary>
    public void ForceAquireStar() => AquireStar(isShowPopup: true);

    /// <summary>The star is the player's.</summary>
    internal void AquireStar(bool isShowPopup)
    {
        SetInputState(false);
        Decide(Outcome.Star);
        Chronicler?.AquireStar(data);
        Header?.UpdateStarPanelView();
        if (isShowPopup)
        {
            ShowStarPopup();
        }
    }

    /// <summary>Celebrates the star, unless the level has already ended in another way.</summary>
    internal void ShowStarPopup()
    {
        if (outcome == Outcome.Star)
        {
            Header?.findStarPopup.Show();
        }
    }

    /// <summary>The stage is solved, which is saved at once. It is false if the level was over before.</summary>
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
            Chronicler?.StageCleared(data);
        }

        return true;
    }

    /// <summary>Records how the level has ended, which play-throughs ask for. It is false if the level had ended before.</summary>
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
