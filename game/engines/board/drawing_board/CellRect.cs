namespace Tamsel;

/// <summary>A rectangle of cells, from its lower left one.</summary>
public readonly record struct CellRect(int X, int Y, int Width, int Height)
{
    public bool Contains(Cell cell) => cell.X >= X && cell.X < X + Width && cell.Y >= Y && cell.Y < Y + Height;
}
