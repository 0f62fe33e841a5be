namespace Tamsel;

/// <summary>Three sums of blanks, a + b = c, d − e = f and g × h = i, into which the player drags tiles with numbers. It cannot be lost; the
/// level watches <see cref="IsComplete"/>.
/// <para>A scene begins with <c>use="Sums"</c>, which has the blanks, the signs and a lamp for each sum, and adds nine or more
/// <see cref="CalcGameDragCell"/>s, such as <c>SumSheep</c>.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Right" or "Wrong" when a sum is filled, and "Occupied" for a tile dropped on another.
/// Runs say <c>drag Sheep{num=4} to Sums[0 2]</c>. Level 164 is an example.</para></summary>
public sealed class CalcGameController : SceneComponent
{
    /// <summary>The nine blanks in reading order.</summary>
    public List<CalcGameAnswerCell> answerCells = [];

    /// <summary>One for each sum. It plays the same states as the tiles in that sum.</summary>
    public List<ClipPlayer> lamps = [];

    private const int CellsInSum = 3;

    private readonly HashSet<CalcGameDragCell> placedTiles = [];

    public bool IsComplete { get; private set; }

    // Finger: from the place of a tile to a blank.

    public void StartDrag(CalcGameDragCell cell)
    {
        if (cell.answerCell is { } box)
        {
            (box.num, box.isNum, cell.answerCell) = (0, false, null);
            placedTiles.Remove(cell);
            ShowSum(SumOf(box));
        }
    }

    /// <summary>Puts the tile into the nearest empty blank that it touches. Returns whether there is one.</summary>
    public bool EndDrag(CalcGameDragCell cell)
    {
        List<CalcGameAnswerCell> touched = answerCells.FindAll(box => cell.IsIntersects(box.col));
        if (touched.Where(box => !box.isNum).MinBy(box => Vector3.Distance(box.Transform.Position, cell.Transform.Position)) is not { } free)
        {
            if (touched.Count > 0)
            {
                cell.level.Announce("Occupied");
            }

            return false;
        }

        (free.num, free.isNum, cell.answerCell) = (cell.num, true, free);
        placedTiles.Add(cell);
        IsComplete |= CheckComplete();
        cell.Transform.Position = free.Transform.Position;
        cell.level.Announce(ShowSum(SumOf(free)));
        return true;
    }

    // Rules: numbers only.

    public bool CheckComplete() => Holds(0) == true && Holds(1) == true && Holds(2) == true;

    private int SumOf(CalcGameAnswerCell box) => answerCells.IndexOf(box) / CellsInSum;

    /// <summary>Null while a blank of that sum is empty.</summary>
    private bool? Holds(int sum) => answerCells.GetRange(sum * CellsInSum, CellsInSum) is [{ isNum: true } a, { isNum: true } b, { isNum: true } c]
        ? c.num == sum switch { 0 => a.num + b.num, 1 => a.num - b.num, _ => a.num * b.num }
        : null;

    // View.

    /// <summary>Returns the state that the lamp and the tiles of the sum play now.</summary>
    private string ShowSum(int sum)
    {
        string state = Holds(sum) switch { null => "Placed", true => "Right", false => "Wrong" };
        lamps[sum].Play(state);
        foreach (CalcGameDragCell tile in placedTiles.Where(tile => SumOf(tile.answerCell!) == sum))
        {
            tile.PlayAnim(state);
        }

        return state;
    }
}
