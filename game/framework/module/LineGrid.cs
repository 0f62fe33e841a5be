namespace Quorvik.Module;

/// <summary>A grid of thin lines around its object, in front of everything: help for laying out a board.</summary>
public sealed class LineGrid : Renderer
{
    /// <summary>How many cells it has.</summary>
    public Cell size = new(10, 10);

    /// <summary>How large a cell is.</summary>
    public Vector2 gridSize = Vector2.One;

    /// <summary>Without a colour there is nothing to see.</summary>
    public Color color;

    public LineGrid() => (Layer, Order) = (SortingLayer.Overlay, int.MaxValue);

    public void Init(Cell size, Vector2 gridSize) => (this.size, this.gridSize) = (size, gridSize);

    public void Show() => Object.Active = true;

    public void Hide() => Object.Active = false;

    protected override void Draw(Brush brush)
    {
        Vector2 half = gridSize * new Vector2(size.X, size.Y) / 2;
        for (int i = 0; i <= size.X; i++)
        {
            float x = (gridSize.X * i) - half.X;
            Draw(brush, new Vector3(x, -half.Y, 0), new Vector3(x, half.Y, 0));
        }

        for (int i = 0; i <= size.Y; i++)
        {
            float y = (gridSize.Y * i) - half.Y;
            Draw(brush, new Vector3(-half.X, y, 0), new Vector3(half.X, y, 0));
        }
    }

    private void Draw(Brush brush, Vector3 from, Vector3 to) =>
        brush.DrawLine(Transform.ToWorld(from), Transform.ToWorld(to), 0, color); // a width of 0 is one pixel
}
