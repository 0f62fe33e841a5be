namespace Tamsel;

/// <summary>One of the four symbols of a <see cref="RotateConnectPuzzleDisk"/>. Both its pictures come from its id.</summary>
public sealed class RotateConnectPuzzleSymbol : SceneComponent
{
    public SpriteRenderer sr = null!;
    public int id;

    /// <summary>Its lit look, with all that lies below that object.</summary>
    public SpriteRenderer highlight = null!;

    public void Init(RotateConnectPuzzle puzzle) => sr.Sprite = highlight.Sprite = puzzle.symbolImages[id];

    public void ShowHighlight(bool on) => highlight.Object.Active = on;
}
