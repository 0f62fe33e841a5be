namespace Tamsel;

/// <summary>Lets a picture's colour go from one colour to another and back, again and again.</summary>
public sealed class AutoBlink : SceneComponent
{
    /// <summary>The seconds of one blink, there and back.</summary>
    public float interval = 3;

    /// <summary>Left out, the picture of its own object blinks.</summary>
    public SpriteRenderer? sprite;
    public Color startColor = Color.White;
    public Color endColor = Color.White;

    /// <summary>Whether it waits for <see cref="Play"/>.</summary>
    public bool PlayOnDisable;

    /// <summary>Whether the colour changes only in steps of a tenth.</summary>
    public bool IsLightMode;

    private bool isDisable;
    private float t;
    private int lastValueInLightMode = -1;

    private SpriteRenderer Picture => sprite ??= Get<SpriteRenderer>()!;

    public void Play() => isDisable = false;

    public void Pause() => isDisable = true;

    public void Stop() => (isDisable, Picture.Color, t) = (true, startColor, 0);

    protected override void StartStep() => isDisable |= PlayOnDisable;

    protected override void FrameStep()
    {
        if (isDisable)
        {
            return;
        }

        t = (t + World.FrameTime) % interval;
        float share = 2 * MathF.Min(t, interval - t) / interval;
        int step = (int)(share * 10);
        if (!IsLightMode || step != lastValueInLightMode)
        {
            lastValueInLightMode = step;
            Picture.Color = Color.Lerp(startColor, endColor, share);
        }
    }
}
