/*
 * Holds a switch's state and picks the matching sprite whenever Toggle or Reset sets it.
 */
namespace Tamsel;

/// <summary>A switch that is on or off.</summary>
public sealed class ToggleButton : SceneComponent
{
    /// <summary>
    /// Writing it directly leaves the old sprite until UpdateView runs.
    /// </summary>
    public bool IsOn;
    public Sprite onSprite = null!;
    public Sprite offSprite = null!;

    private Image image = null!;

    public void Toggle() => Reset(!IsOn);

    public void Reset(bool on)
    {
        IsOn = on;
        UpdateView();
    }

    public void UpdateView() => image.Sprite = IsOn ? onSprite : offSprite;

    protected override void CreateStep() => image = Get<Image>()!;
}
