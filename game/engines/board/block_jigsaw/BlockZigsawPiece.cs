namespace Tamsel;

/// <summary>A piece of a <see cref="BlockZigsawPuzzle"/>. Its cells are its children, laid out around <see cref="center"/>, and its box
/// collider covers them all.</summary>
public class BlockZigsawPiece : SceneComponent
{
    /// <summary>Its own number on the board, from 0.</summary>
    public int id;

    /// <summary>The pictures that are drawn over its cells.</summary>
    public List<SpriteRenderer> mouses = [];

    /// <summary>The columns and rows of <see cref="data"/>.</summary>
    public Cell size;

    /// <summary>The cell of its shape that lies at its own place.</summary>
    public Cell center;

    /// <summary>Its shape, row by row from the bottom: 0 is no cell.</summary>
    public List<int> data = [];

    /// <summary>The cell of the board on which its centre belongs.</summary>
    public Cell answerPos;
    public BoxCollider? restrictionArea;

    public List<BlockZigsawSinglePiece> pieces { get; protected set; } = [];

    public BlockZigsawPuzzle puzzle { get; protected set; } = null!;

    /// <summary>The box of its collider in world units, relative to its position.</summary>
    public Box rect { get; protected set; }

    internal IEnumerable<Collider> Zones => pieces.Select(cell => cell.Get<BoxCollider>()!);

    public void Init(BlockZigsawPuzzle puzzle)
    {
        this.puzzle = puzzle;
        pieces = Object.GetAllBelow<BlockZigsawSinglePiece>();
        pieces.ForEach(cell => cell.Init(this));
        SetOrder(id * puzzle.dragOrderUp);
        rect = Get<BoxCollider>()!.Area.In(Matrix3x2.CreateScale(Transform.Scale.AsVector2()));
    }

    public void SetOrder(int order)
    {
        pieces.ForEach(cell => (cell.outline.Order, cell.sr.Order) = (order, order + 1));
        mouses.ForEach(picture => picture.Order = order + puzzle.dragOrderUp - 1);
    }

    public void HideOutline() => pieces.ForEach(cell => cell.outline.Object.Active = false);

    /// <summary>The cells of the board that it covers with its centre on <paramref name="pos"/>.</summary>
    internal IEnumerable<Cell> CellsAt(Cell pos) => Enumerable.Range(0, data.Count).Where(i => data[i] != 0)
        .Select(i => new Cell(pos.X + (i % size.X) - center.X, pos.Y + (i / size.X) - center.Y));

    internal void MoveTo(Vector3 position) => Transform.Position = Footing.KeepInside(position, rect, restrictionArea);
}
