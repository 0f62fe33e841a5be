using Quorvik.Module;

namespace Tamsel;

/// <summary>A mage who has one spell for each attempt, cast by a button on the screen.</summary>
public abstract class Spellcaster : SceneComponent
{
    /// <summary>Plays "Magic".</summary>
    public SimpleAnimationController mageAnim = null!;

    /// <summary>The seconds from a spell that strikes at once to the end of the level.</summary>
    private const float VerdictSeconds = 1;

    private static Level level => GameController.Instance.level;

    /// <summary>Spends the spell: nothing can be touched or pressed from now on.</summary>
    protected void Cast(Button button, Vibration.Mode vibration)
    {
        level.SetInputState(false);
        button.Interactable = false;
        mageAnim.PlayAnimSimple("Magic", isHandleInputState: false);
        GameController.Instance.PlayVibration(vibration);
    }

    /// <summary>Wins the level, with the scene's state "Solved".</summary>
    protected static IEnumerator CoComplete()
    {
        level.Announce("Solved");
        yield return VerdictSeconds;
        level.Complete();
    }

    /// <summary>Fails the level, with the scene's state "Missed".</summary>
    protected static IEnumerator CoFailed()
    {
        level.Announce("Missed");
        yield return VerdictSeconds;
        level.Failed(GameController.Instance.ReloadLevel);
    }
}
