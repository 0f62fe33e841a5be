namespace Tamsel;

/// <summary>The cell for one letter, on a <see cref="CrosswordBoard"/> or in a word.</summary>
public sealed class CrosswordPiece : SceneComponent
{
    public const int NoLetter = -1;

    public SpriteRenderer letter = null!;
    public BoxCollider col = null!;
    public SpriteRenderer bg = null!;

    /// <summary>The outline of a word that has not found its place yet.</summary>
    public SpriteRenderer frame = null!;
    public SpriteRenderer highlight = null!;
    public Cell pos;

    /// <summary>In a word the scene says which letter it is; on the board the words that lie there do.</summary>
    public int LetterId = NoLetter;

    /// <summary>The id of the slot that runs across through it, or 0.</summary>
    public int hid { get; set; }

    /// <summary>The id of the slot that runs down through it, or 0.</summary>
    public int vid { get; set; }

    public void HideLetter() => letter.Enabled = false;

    public void StartHighlight(Color c) => (highlight.Color, highlight.Enabled) = (c, true);

    public void EndHighlight() => highlight.Enabled = false;

    protected override void CreateStep() => EndHighlight();
}
