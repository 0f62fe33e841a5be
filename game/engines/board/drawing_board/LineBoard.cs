namespace Tamsel;

/// <summary>A board of pixels on which a finger paints lines. It lies around its object, which is neither scaled nor turned, and the lines are
/// judged on a coarse grid of cells.</summary>
public abstract class LineBoard : SceneComponent
{
    /// <summary>The size of the board, in pixels like all its lengths.</summary>
    public int width = 1300;
    public int height = 1800;

    /// <summary>The width of a line.</summary>
    public int brushSize = 30;

    /// <summary>The distance of the dabs that fill the way between two places of the finger.</summary>
    public float detailLength = 20;

    /// <summary>The side of a cell.</summary>
    public int checkGridSize = 50;

    protected const float PixelsPerUnit = 100;

    public int gridWidth => (width / checkGridSize) + 1;

    public int gridHeight => (height / checkGridSize) + 1;

    protected static Level level => GameController.Instance.level;

    protected Vector3 Corner => Transform.Position - (new Vector3(width, height, 0) / PixelsPerUnit / 2);

    /// <summary>For each cell the id of the line on it, or 0.</summary>
    protected int[] grid { get; private set; } = [];

    public static Vector3 TouchPosition() => InputManager.Instance.WorldTouchPosition;

    public Cell PointToPixel(Vector3 point) => new((int)((point.X - Corner.X) * PixelsPerUnit), (int)((point.Y - Corner.Y) * PixelsPerUnit));

    public Cell PixelToGrid(Cell pixel) => new(pixel.X / checkGridSize, pixel.Y / checkGridSize);

    public CellRect ColliderToGridRect(Collider col)
    {
        (Cell a, Cell b) = (PointToPixel(col.Bounds.Min), PointToPixel(col.Bounds.Max));
        (Cell first, Cell span) = (PixelToGrid(a), PixelToGrid(b - a));
        (int x, int y) = (Math.Max(0, first.X), Math.Max(0, first.Y));
        return new CellRect(x, y, Math.Min(span.X + 1, gridWidth - x), Math.Min(span.Y + 1, gridHeight - y));
    }

    /// <summary>The id of the line under a pixel: 0 for none, -1 beside the grid.</summary>
    public int GetGridData(Cell pixel) => IdAt(PixelToGrid(pixel));

    public List<Cell> GetGridPointsInRect(CellRect rect, int id) => [..
        from x in Enumerable.Range(rect.X, rect.Width)
        from y in Enumerable.Range(rect.Y, rect.Height)
        where IdAt(new Cell(x, y)) == id
        select new Cell(x, y)];

    protected override void StartStep() => grid = new int[gridWidth * gridHeight];

    protected bool IsOnBoard(Cell pixel) => pixel.X >= 0 && pixel.X < width && pixel.Y >= 0 && pixel.Y < height;

    protected int IdAt(Cell cell) => new CellRect(0, 0, gridWidth, gridHeight).Contains(cell) ? grid[cell.X + (cell.Y * gridWidth)] : -1;
}
