namespace Tamsel;

/// <summary>A slot in the forehead of the stone face.</summary>
public sealed class Level220PuzzleBlank
{
    public BoxCollider col = null!;

    /// <summary>The grooves that lead on from it, from the top.</summary>
    public List<SpriteRenderer> outlets = [];

    public Level220PuzzlePiece? piece { get; set; }
}
