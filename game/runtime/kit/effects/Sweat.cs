namespace Tamsel;

/// <summary>Drops of sweat that a figure shows after a wrong move.</summary>
public sealed class Sweat : SceneComponent
{
    /// <summary>Shows them for so many seconds, unless they are there already.</summary>
    public void Show(float time)
    {
        if (!Object.Active)
        {
            Object.Active = true;
            StartRoutine(CoShowing(time));
        }
    }

    private IEnumerator CoShowing(float time)
    {
        yield return time;
        Object.Active = false;
    }
}
