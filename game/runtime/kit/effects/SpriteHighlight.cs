namespace Tamsel;

/// <summary>Pictures that blink while the player should look at them.</summary>
public sealed class SpriteHighlight : SceneComponent
{
    public List<SpriteRenderer> sprites = [];

    /// <summary>Half the period of the blinking, in seconds. The fade itself takes one second, so above 1 the second colour is held for a
    /// while.</summary>
    public float time = 1;
    public Color color1 = Color.White;
    public Color color2 = Color.White;

    private bool isHighlighting;
    private float t;

    public void StartHighlight() => Switch(true);

    public void StopHighlight() => Switch(false);

    protected override void FrameStep()
    {
        if (isHighlighting)
        {
            t += World.FrameTime;
            float b = t % (2 * time);
            UpdateColor(b > time ? (2 * time) - b : b);
        }
    }

    private void Switch(bool on)
    {
        (isHighlighting, t) = (on, 0);
        UpdateColor(0);
    }

    private void UpdateColor(float v)
    {
        foreach (SpriteRenderer sprite in sprites)
        {
            sprite.Color = Color.Lerp(color1, color2, Math.Clamp(v, 0, 1));
        }
    }
}
