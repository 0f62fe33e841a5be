using System.Collections;
using Platform.Scene;
using Quorvik.Engine;

namespace Tamsel;

/// <summary>The controller of the scene in which the levels are played. What runs on it goes on when whoever asked for it is gone.
/// All times are seconds of the game, and stand still with it.</summary>
public class GameController : SceneSingleton<GameController>
{
    /// <summary>Runs <see cref="CoTimeAction"/> without waiting for it.</summary>
    public void TimeAction(float time, Action<float> action) => StartRoutine(CoTimeAction(time, action));

    /// <summary>Runs <see cref="CoDelayedAction"/> without waiting for it.</summary>
    public void DelayedAction(Action action, float delay) => StartRoutine(CoDelayedAction(action, delay));

    /// <summary>Tells the action each frame how much of the time has passed. The last value may be a little above 1; a frame later
    /// there is always one more call with exactly 1.</summary>
    public static IEnumerator CoTimeAction(float time, Action<float> action)
    {
        float t = 0;
        while (t < time)
        {
            t += World.Current.FrameTime;
            action(t / time);
            yield return null;
        }

        action(1);
    }

    /// <summary>Acts once when the time is over, and never before the next frame.</summary>
    public static IEnumerator CoDelayedAction(Action action, float delay)
    {
        yield return delay;
        action();
    }

    /// <summary>Tells the action a value that goes from 0 to 1 and back in the given time, until the routine is stopped.</summary>
    public static IEnumerator CoBoundAction(float time, Action<float> action)
    {
        float t = 0;
        while (true)
        {
            t = (t + World.Current.FrameTime) % time;
            float u = t / time;
            action(u < 0.5f ? 2 * u : 1 - (2 * (u - 0.5f)));
            yield return null;
        }
    }
}
