namespace Corvane;

/// <summary>Cells as the bits of one number, eight to a row. The eighth column stays empty, so that nothing wraps round the edge.</summary>
public static class CellSet
{
    public const int MaxColumns = 7;
    public const int MaxRows = 8;

    public static int IndexOf(Cell pos) => (pos.Y * 8) + pos.X;

    /// <summary>Empty for a cell that no board has.</summary>
    public static ulong Of(Cell pos) => (uint)pos.X < MaxColumns && (uint)pos.Y < MaxRows ? 1UL << IndexOf(pos) : 0;

    public static ulong Of(IEnumerable<Cell> cells) => cells.Aggregate(0UL, (set, pos) => set | Of(pos));

    public static bool Has(this ulong set, Cell pos) => (set & Of(pos)) != 0;

    public static ulong Around(ulong set) => (set << 1) | (set >> 1) | (set << 8) | (set >> 8);

    /// <summary>Cells are in order row by row from below, and from left to right in a row.</summary>
    public static Cell First(ulong set)
    {
        int index = BitOperations.TrailingZeroCount(set);
        return new Cell(index % 8, index / 8);
    }

    public static IEnumerable<Cell> All(ulong set)
    {
        for (; set != 0; set &= set - 1)
        {
            yield return First(set);
        }
    }
}
