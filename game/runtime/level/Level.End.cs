using Platform.Input;
using Quorvik.Engine;

namespace Tamsel;

/// <content>How a level ends. What is decided stays decided: an arrow that still flies cannot fail a level that was won.</content>
public partial class Level
{
    private bool isDecided;
    private bool isStarFound;

    public bool IsComplete { get; private set; }

    public bool IsFailed { get; private set; }

    public bool IsFinished => IsComplete || IsFailed;

    Outcome IPlayable.Outcome => isStarFound ? Outcome.Star : IsComplete ? Outcome.Won : IsFailed ? Outcome.Lost : Outcome.Open;

    public void Complete() => Complete("Fanfare");

    public void CompleteWithDarkSound() => Complete("FanfareDark");

    /// <summary>The music plays on.</summary>
    public void CompleteWithNoSound() => Complete(null);

    /// <summary>For a level whose camera may be anywhere: the banner hangs on the screen.</summary>
    public void CompleteWithUIVictory() => Complete("Fanfare");

    /// <summary>A solution with a text of its own.</summary>
    public void CompleteSpecial(int messageId) => Complete("FanfareSpecial");

    public void CompleteDark(int messageId) => Complete("FanfareDark");

    /// <summary>The music plays on.</summary>
    public void CompleteFinal(int messageId) => Complete(null);

    /// <summary>The player tries again from the beginning.</summary>
    public virtual void FailAndReloadLevel()
    {
        if (!isDecided)
        {
            SetInputState(false);
            Failed(() => GameController.Instance.ReloadLevel());
        }
    }

    /// <summary>Tells the player that it went wrong. What follows is up to the caller, who also keeps the player from touching things.</summary>
    public void Failed(Action callback)
    {
        if (!isDecided)
        {
            IsFailed = isDecided = true;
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

    private void Complete(string? sound)
    {
        if (_Complete() && sound is not null)
        {
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE(sound);
        }
    }
}
