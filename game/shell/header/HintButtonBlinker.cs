namespace Tamsel;

/// <summary>Draws the eye to what it lies around: it grows and fades, again and again.</summary>
public sealed class HintButtonBlinker : SceneComponent
{
    public float defaultScale = 1;
    public float targetScale = 1.3f;
    public float time = 0.75f;

    private float t;

    protected override void FrameStep()
    {
        t += World.FrameTime;
        float h = MathF.Min(t / time, 1);
        Transform.LocalScale = new Vector3(float.Lerp(defaultScale, targetScale, h));
        Get<CanvasGroup>()!.Alpha = 1 - h;
        t = t >= time ? t - time : t;
    }
}
