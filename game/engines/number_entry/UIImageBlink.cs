namespace Tamsel;

/// <summary>Lets an image pulse between two colours.</summary>
public sealed class UIImageBlink : SceneComponent
{
    public Image image = null!;
    public Color color1;
    public Color color2;

    /// <summary>The seconds from the first colour to the second and back.</summary>
    public float time = 1;
    public bool StartAndBlink = true;

    private bool isBlinking;
    private float t;

    public void StartBlink() => isBlinking = true;

    /// <summary>The image keeps the colour it has.</summary>
    public void StopBlink() => isBlinking = false;

    protected override void StartStep() => isBlinking |= StartAndBlink;

    protected override void FrameStep()
    {
        if (isBlinking)
        {
            t += World.FrameTime;
            image.Color = Color.Lerp(color1, color2, 1 - MathF.Abs((2 * (t % time) / time) - 1));
        }
    }
}
