namespace Tamsel;

/// <summary>An orb, its ring and the line between them. Points and radii are in cells of the board.</summary>
public sealed class Level304ConnectionData
{
    /// <summary>Above 0, and different for each pair.</summary>
    public int id;
    public Color lineColor;
    public Level304Orb startOrb = null!;
    public Level304Orb goalOrb = null!;

    public Cell startPoint { get; set; }

    public int startRadius { get; set; }

    public Cell goalPoint { get; set; }

    public int goalRadius { get; set; }

    public bool IsConnected { get; set; }

    /// <summary>The pixels of the line.</summary>
    public List<Cell> data { get; } = [];

    /// <summary>The cells of the line, each once.</summary>
    public List<Cell> gridPoints { get; } = [];

    public static bool IsInCircle(Cell cell, Cell center, int radius) => new Vector2(cell.X - center.X, cell.Y - center.Y).Length() <= radius;

    public void AddData(Cell pixel, Cell cell)
    {
        data.Add(pixel);
        if (gridPoints.LastIndexOf(cell) < 0)
        {
            gridPoints.Add(cell);
        }
    }

    public void ClearData()
    {
        data.Clear();
        gridPoints.Clear();
        IsConnected = false;
    }

    public bool IsStartContainsPoint(Cell cell) => IsInCircle(cell, startPoint, startRadius);

    public bool IsGoalContainsPoint(Cell cell) => IsInCircle(cell, goalPoint, goalRadius);

    public List<Cell> startPoints() => gridPoints.FindAll(IsStartContainsPoint);

    public List<Cell> goalPoints() => gridPoints.FindAll(IsGoalContainsPoint);
}
