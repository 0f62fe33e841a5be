using System.Collections;
using Platform.Scene;

namespace Platform.Motion;

/// <summary>A change that starts swiftly and ends softly. It is a routine: what comes one after the other stands one below the
/// other, with <c>yield return</c>, and what changes together shares a step.</summary>
public static class Tween
{
    /// <param name="seconds">How long it takes.</param>
    /// <param name="step">Is told how much of the change is done, and at last exactly 1.</param>
    public static IEnumerator Over(float seconds, Action<float> step)
    {
        for (double time = World.Current.FrameTime; time < seconds; time += World.Current.FrameTime)
        {
            float left = 1 - (float)(time / seconds);
            step(1 - (left * left));
            yield return null;
        }

        step(1);
    }
}
