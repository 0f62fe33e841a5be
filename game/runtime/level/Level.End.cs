using Platform.Input;
using Quorvik.Engine;

namespace Tamsel;

/// <content>How a level ends. What is decided stays decided: an arrow that still flies cannot fail a level that was won.</content>
public partial class Level
{
    private bool isDecided;
    private bool isStarFound;

    /// <summary>A level that is played alone has none.</summary>
    private static UIManager? Header => UIManager.Instance;

    public bool IsComplete { get; private set; }

    public bool IsFailed { get; private set; }

    public bool IsFinished => IsComplete || IsFailed;

    Outcome IPlayable.Outcome => isStarFound ? Outcome.Star : IsComplete ? Outcome.Won : IsFailed ? Outcome.Lost : Outcome.Open;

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
        if (!isDecided)
        {
            SetInputState(false);
            Header?.DisableMapButton(true);
            Failed(GameController.Instance.ReloadLevel);
        }
    }

    /// <summary>Tells the player that it went wrong. What follows is up to the caller, who also keeps the player from touching things:
    /// he may begin anew, or let him try again.</summary>
    public void Failed(Action? callback)
    {
        if (!isDecided)
        {
            IsFailed = isDecided = true;
            Header?.ShowFailed(() =>
            {
                isDecided = false;
                callback?.Invoke();
            });
        }
    }

    /// <summary>The player gives up looking for the star and gets it.</summary>
    public void ForceAquireStar() => AquireStar(isShowPopup: true);

    /// <summary>The star is the player's, and the level is over.</summary>
    internal void AquireStar(bool isShowPopup)
    {
        SetInputState(false);
        isStarFound = isDecided = true;
        User.Instance.AquireStar(data);
        Header?.UpdateStarPanelView();
    }

    /// <summary>The stage is solved, which is saved at once. It is false if the level was over before.</summary>
    protected bool _Complete()
    {
        if (isDecided)
        {
            return false;
        }

        SetInputState(false);
        IsComplete = isDecided = true;
        if (!data.IsBonusLevel)
        {
            User.Instance.StageCleared(data);
        }

        return true;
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
