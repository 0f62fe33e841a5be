namespace Tamsel;

/// <summary>Shows whether a row or a column of a <see cref="SumPuzzle"/> has its sum: by another picture, or by another colour.</summary>
public class SumPuzzleSumView : SceneComponent
{
    /// <summary>Its row or column.</summary>
    public int line;
    public SpriteRenderer sprite = null!;
    public Sprite? spriteOn;
    public Sprite? spriteOff;
    public bool IsColorMode;
    public Color activeColor;
    public Color inactiveColor;

    public bool IsOn { get; private set; }

    public void UpdateView(bool on)
    {
        IsOn = on;
        if (IsColorMode)
        {
            sprite.Color = on ? activeColor : inactiveColor;
        }
        else
        {
            sprite.Sprite = on ? spriteOn : spriteOff;
        }
    }

    /// <summary>It starts unlit, unless the puzzle has started first and found its line right.</summary>
    protected override void StartStep() => UpdateView(IsOn);
}
