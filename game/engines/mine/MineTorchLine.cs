namespace Tamsel;

/// <summary>The fuse from a torch to the door: all pictures below it, which glow when the torch burns.</summary>
public sealed class MineTorchLine : SceneComponent
{
    public Color defaultColor;
    public Color activeColor;

    /// <summary>Null until it has been coloured, which a burning torch may do before the line has started.</summary>
    private List<SpriteRenderer>? lines;

    public void SetColor(Color c)
    {
        lines ??= Object.GetAllBelow<SpriteRenderer>(hiddenToo: true);
        lines.ForEach(line => line.Color = c);
    }

    public void OnConnect() => SetColor(activeColor);

    protected override void StartStep()
    {
        if (lines is null)
        {
            SetColor(defaultColor);
        }
    }
}
