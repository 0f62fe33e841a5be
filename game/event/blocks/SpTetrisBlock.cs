namespace Tamsel;

/// <summary>A parcel of a <see cref="SpTetrisPuzzle"/>, which builds itself from its shape.</summary>
public sealed class SpTetrisBlock : BlockZigsawPiece
{
    /// <summary>The distance between its cells.</summary>
    public const float PieceSize = 1.5f;

    /// <summary>One cell. It lies hidden in a child of the block that holds nothing else.</summary>
    public BlockZigsawSinglePiece pieceTemplate = null!;

    /// <summary>The wrapping papers, which the blocks take in turn.</summary>
    public List<Sprite> papers = [];

    public void Init(SpTetrisPuzzle puzzle, int id, Cell size, Cell center, List<bool> mask)
    {
        (this.id, this.size, this.center, data) = (id, size, center, mask.ConvertAll(isFilled => isFilled ? 1 : 0));
        pieceTemplate.sr.Sprite = papers[(id - 1) % papers.Count];
        foreach (Cell cell in CellsAt(center))
        {
            SceneObject copy = pieceTemplate.Object.Clone();
            (copy.Transform.LocalPosition, copy.Active) = (new Vector3(cell.X, cell.Y, 0) * PieceSize, true);
        }

        // The cells and the box are shifted, so that the block is drawn where it counts whichever cell is its centre.
        (Vector2 shift, Vector2 span) = (new Vector2(center.X, center.Y) * -PieceSize, new Vector2(size.X, size.Y) * PieceSize);
        pieceTemplate.Object.Parent!.Transform.LocalPosition = new Vector3(shift, 0);
        BoxCollider box = Get<BoxCollider>()!;
        (box.Size, box.Offset) = (span, shift + ((span - new Vector2(PieceSize)) / 2));
        Init(puzzle);
    }
}
