namespace Tamsel;

/// <summary>Fades a level to black and back, so that a script can change the scene unseen.</summary>
public sealed class FadeCanvas : SceneComponent
{
    public CanvasGroup fade = null!;

    public void FadeOut(float time) => StartRoutine(CoFadeOut(time));

    public void FadeIn(float time) => StartRoutine(CoFadeIn(time));

    /// <summary>Fades to black and stays black.</summary>
    public IEnumerator CoFadeOut(float time) => CoFade(time, 0, 1);

    /// <summary>Fades from black back to the scene.</summary>
    public IEnumerator CoFadeIn(float time) => CoFade(time, 1, 0);

    public void SetColor(Color c) => fade.Get<Image>()!.Color = c;

    private IEnumerator CoFade(float time, float from, float to)
    {
        Object.Active = fade.Object.Active = true;
        fade.Alpha = from;
        for (float t = 0; t < time;)
        {
            t += World.FrameTime;
            fade.Alpha = float.Lerp(from, to, float.Min(t / time, 1));
            yield return null;
        }

        fade.Alpha = to;
        fade.Object.Active = to > 0;
    }
}
