namespace Tamsel;

/// <summary>A box of square cells. The player drags <see cref="PackingItem"/>s into it until every cell is full. It cannot be lost.
/// <para>A scene gives it its <see cref="Size"/>, its lower left corner, a marker such as the template <c>PackingMarker</c>, and the items,
/// which stand after it in the file. The box's own picture needs an order below 0.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Packed", "NoRoom" for an item that is dropped over the box and does not fit, and "Solved".
/// With a <c>Board</c> on the corner, runs say <c>drag Boot to Corner[3 0]</c>, which puts the anchor cell there. Level 41 is an
/// example.</para></summary>
public sealed class PackingBox : SceneComponent
{
    /// <summary>The width and height of a cell, in units.</summary>
    public float CellSize = 2;

    /// <summary>The lower left corner.</summary>
    public Transform origin = null!;

    /// <summary>Columns and rows.</summary>
    public Cell Size;
    public List<PackingItem> items = [];

    /// <summary>A square of 1 unit, shown below each cell of a dragged item.</summary>
    public SceneObject checkerBoxTemplate = null!;

    private const int Free = 0;

    /// <summary>The id of the item in each cell, row by row from the bottom.</summary>
    private int[] data = [];

    private static Level level => GameController.Instance.level;

    // Finger: from a place in the world to a cell.

    /// <summary>Packs an item that was let go, if it fits there. Otherwise it stays loose where it is.</summary>
    public bool OnDropItem(PackingItem item)
    {
        Cell pos = WorldPosToGridPos(item.center.Position);
        bool fits = Move(item, pos);
        if (fits)
        {
            ShowPacked(item, pos);
        }
        else if (IsInBox(pos))
        {
            level.Announce("NoRoom");
        }

        return fits;
    }

    /// <summary>The cell at a point of the world, or -1 -1 outside the box.</summary>
    public Cell WorldPosToGridPos(Vector3 p)
    {
        Vector3 cells = (p - origin.Position) / CellSize;
        Cell pos = new((int)MathF.Floor(cells.X), (int)MathF.Floor(cells.Y));
        return IsInBox(pos) ? pos : new Cell(-1, -1);
    }

    // Rules: cells and ids only.

    public bool IsInBox(Cell pos) => pos.X >= 0 && pos.Y >= 0 && pos.X < Size.X && pos.Y < Size.Y;

    public int GetData(Cell pos) => data[pos.X + (pos.Y * Size.X)];

    public void SetData(Cell pos, int id) => data[pos.X + (pos.Y * Size.X)] = id;

    public bool CheckComplete() => !data.Contains(Free);

    /// <summary>An item leaves its cells whether or not it fits into the new ones.</summary>
    private bool Move(PackingItem item, Cell anchor)
    {
        data.AsSpan().Replace(item.id, Free);
        bool fits = item.cells.TrueForAll(cell => IsInBox(anchor + cell) && GetData(anchor + cell) == Free);
        if (fits)
        {
            item.cells.ForEach(cell => SetData(anchor + cell, item.id));
        }

        return fits;
    }

    // View: pictures, sounds and the ending.

    /// <summary>The highest drawing order of all other items, and at least 1.</summary>
    public int MaxOrder(PackingItem item) => items.Where(other => other != item).Select(other => other.sr.Order).Append(1).Max();

    protected override void StartStep()
    {
        data = new int[Size.X * Size.Y];
        items.ForEach(item => item.InitItem(this));
    }

    private void ShowPacked(PackingItem item, Cell anchor)
    {
        Vector3 middle = origin.Position + (new Vector3(anchor.X + 0.5f, anchor.Y + 0.5f, 0) * CellSize);
        item.Transform.Position = (middle - item.center.LocalPosition) with { Z = 0 };
        SoundManager.Instance.PlaySE("Select4");
        if (CheckComplete())
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            level.Announce("Packed");
        }
    }
}
