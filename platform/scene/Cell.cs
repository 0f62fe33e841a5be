namespace Platform.Scene;

/// <summary>A place on a board, or the size of one. Columns count from the left, rows from below.</summary>
public record struct Cell(int X, int Y)
{
    public int X = X;
    public int Y = Y;

    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public static Cell operator -(Cell a, Cell b) => new(a.X - b.X, a.Y - b.Y);
}
