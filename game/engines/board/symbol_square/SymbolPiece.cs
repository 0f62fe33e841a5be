namespace Tamsel;

/// <summary>The cell for one symbol, on a <see cref="SymbolGameBoard"/> or in a strip. It is drawn once: a strip covers the cells it lies on.</summary>
public sealed class SymbolPiece : SceneComponent
{
    /// <summary>The pictures and the colours of the ids from 1 on.</summary>
    public List<Sprite> symbolIcons = [];
    public List<Color> bgColors = [];

    /// <summary>Shown where the dragged strip would lie.</summary>
    public SceneObject highlight = null!;

    /// <summary>Shown while its symbol is there again in its row or column.</summary>
    public SceneObject clashMark = null!;

    /// <summary>The symbol, and its relief behind it.</summary>
    public SpriteRenderer symbol = null!;
    public SpriteRenderer symbolR = null!;

    public SpriteRenderer bg = null!;
    public BoxCollider col = null!;

    /// <summary>Its column from the left and its row from below.</summary>
    public Cell pos;

    /// <summary>0 is empty.</summary>
    public int id;

    public void Select(bool on) => highlight.Active = on;

    protected override void StartStep()
    {
        symbol.Enabled = symbolR.Enabled = id > 0;
        if (id > 0)
        {
            symbol.Sprite = symbolR.Sprite = symbolIcons[id - 1];
            bg.Color = bgColors[id - 1];
        }
    }
}
