namespace Tamsel;

/// <summary>How an engine tells the scene what happens on its board, so that the cast can answer without a script: it plays a state of the
/// <see cref="ClipPlayer"/> beside the <see cref="Level"/>, whose clips may name every object of the scene. A scene writes only the states it
/// has an answer for.</summary>
public static class PuzzleShow
{
    /// <summary>Plays the scene's answer to a move. The player may go on meanwhile.</summary>
    public static void Announce(this Level level, string state) => level.Get<ClipPlayer>()?.PlayIfAny(state);

    /// <summary>Whether the scene is still playing that answer.</summary>
    public static bool IsShowing(this Level level, string state) => level.Get<ClipPlayer>()?.ProgressOf(state) < 1;

    /// <summary>Locks the input, plays the state to its end and wins the level.</summary>
    public static void CompleteAfter(this Level level, string state) => level.EndAfter(state, level.Complete);

    /// <summary>Locks the input, plays the state to its end and fails the level.</summary>
    public static void FailAfter(this Level level, string state) => level.EndAfter(state, level.FailAndReloadLevel);

    /// <summary>Locks the input, plays the state to its end and ends the level in another way, such as with a headline.</summary>
    public static void EndAfter(this Level level, string state, Action end) => level.StartRoutine(CoEnd(level, state, end));

    private static IEnumerator CoEnd(Level level, string state, Action end)
    {
        level.SetInputState(false);
        level.Announce(state);
        while (level.IsShowing(state))
        {
            yield return null;
        }

        end();
    }
}
