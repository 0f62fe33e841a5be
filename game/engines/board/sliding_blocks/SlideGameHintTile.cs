namespace Tamsel;

/// <summary>A blinking mark on a cell to which the walkthrough wants a block.</summary>
public sealed class SlideGameHintTile : SceneComponent
{
    public Color color1;
    public Color color2;

    /// <summary>The seconds from one turn of the blinking to the next.</summary>
    public float time = 1;

    private float t;
    private SpriteRenderer sr = null!;

    protected override void CreateStep() => sr = Get<SpriteRenderer>()!;

    protected override void FrameStep()
    {
        t += World.FrameTime;
        sr.Color = Color.Lerp(color1, color2, Math.Clamp(time - MathF.Abs((t % (2 * time)) - time), 0, 1));
    }
}
