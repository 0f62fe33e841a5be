using System.Numerics;
using Platform.Scene;

namespace Platform.UI;

/// <summary>In equal cells, row by row, each thing in the middle of its cell.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100, 100);
    public Vector2 Spacing;

    /// <summary>How many cells make a row; 0 is as many as there is room for.</summary>
    public int Columns;

    protected override Vector2 Lay(List<SceneObject> things, List<Vector2> places)
    {
        Vector2 step = CellSize + Spacing;
        float room = Transform.Area.Size.X - Padding.X - Padding.Y + Spacing.X;
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)(room / step.X));
        for (int i = 0; i < things.Count; i++)
        {
            places.Add((new Vector2(i % columns, i / columns) * step) + (CellSize / 2));
        }

        int rows = (things.Count + columns - 1) / columns;
        return Vector2.Max(Vector2.Zero, (new Vector2(Math.Min(columns, things.Count), rows) * step) - Spacing);
    }
}
