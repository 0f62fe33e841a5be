namespace Tamsel;

/// <summary>One slot of a <see cref="ZigsawPuzzle"/>.</summary>
public sealed class ZigsawBoard : SceneComponent
{
    /// <summary>The id of the piece that belongs here.</summary>
    public int boardId;

    /// <summary>Shown while the dragged piece is near.</summary>
    public SceneObject highlight = null!;

    /// <summary>The id of the piece that lies here, or -1.</summary>
    public int pieceId { get; set; } = -1;

    public void ShowHighlight(bool on) => highlight.Active = on;
}
