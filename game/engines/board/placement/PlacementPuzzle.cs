namespace Tamsel;

/// <summary>Figures are dragged from a tray onto a grid. Each lights the four tiles next to it, and a tile is lit while an odd number of them
/// do. It is solved when exactly the marked tiles are lit. Below it lie the <see cref="PlacementPuzzleCell"/>s, laid out with a board, and as its
/// direct children the <see cref="PlacementPuzzleUnit"/>s. The level needs the sounds "Stand" and "SwitchOn", and may answer the states "Placed",
/// "Cancelled" (two lights meet), "Stray" (an unmarked tile is lit) and "Crowded" (the cell is taken).</summary>
public class PlacementPuzzle : GameBoard
{
    public List<PlacementPuzzleUnit> units { get; private set; } = [];

    public List<PlacementPuzzleCell> cells { get; private set; } = [];

    /// <summary>The tiles that the dragged figure would light.</summary>
    public List<PlacementPuzzleCell> selectedCells { get; } = [];

    /// <summary>The cell that the dragged figure would take.</summary>
    public Cell currentPos { get; private set; }

    public bool IsComplete => cells.TrueForAll(cell => cell.IsOn == cell.IsAnswer);

    public virtual void Complete() => level.Complete();

    public PlacementPuzzleCell? GetCell(Cell pos) => cells.Find(cell => cell.Pos == pos);

    public PlacementPuzzleUnit? GetUnit(Cell pos) => units.Find(unit => unit.IsPlaced && unit.Pos == pos);

    /// <summary>Selects the tiles next to a cell. A figure beside the board lights none.</summary>
    public void SetSelectCells(Cell pos)
    {
        selectedCells.Clear();
        foreach (Cell side in (ReadOnlySpan<Cell>)[new(0, -1), new(-1, 0), new(1, 0), new(0, 1)])
        {
            if (IsInBoard(pos) && GetCell(pos + side) is { } cell)
            {
                selectedCells.Add(cell);
            }
        }
    }

    /// <summary>The cell under a figure, unless another one stands there.</summary>
    public Cell GetUnitPos(PlacementPuzzleUnit unit)
    {
        Cell pos = PointToGrid(unit.Transform.LocalPosition);
        return GetUnit(pos) is { } other && other != unit ? OffBoard : pos;
    }

    public void UpdateCells()
    {
        cells.ForEach(cell => cell.NumUnit = 0);
        foreach (PlacementPuzzleUnit unit in units)
        {
            SetSelectCells(unit.Pos);
            selectedCells.ForEach(cell => cell.NumUnit++);
        }

        cells.ForEach(cell => cell.SetOn(cell.NumUnit % 2 == 1));
    }

    /// <summary>Marks the tiles that a figure on that cell would light, in place of those marked before.</summary>
    public void Preview(Cell pos)
    {
        selectedCells.ForEach(cell => cell.ShowHighlight(false));
        currentPos = pos;
        SetSelectCells(pos);
        selectedCells.ForEach(cell => cell.ShowHighlight(true));
    }

    public void Drop(PlacementPuzzleUnit unit)
    {
        if (selectedCells.Count > 0)
        {
            level.PlaySEInList("Stand");
            level.PlaySEInList("SwitchOn");
        }

        unit.Pos = GetUnitPos(unit);
        Preview(OffBoard);
        UpdateCells();
        SetSelectCells(unit.Pos);
        if (IsComplete)
        {
            Complete();
        }
        else if (unit.IsPlaced)
        {
            level.Announce(selectedCells.Exists(cell => !cell.IsOn) ? "Cancelled" : selectedCells.Exists(cell => !cell.IsAnswer) ? "Stray" : "Placed");
        }
        else if (PointToGrid(unit.Transform.LocalPosition) != OffBoard)
        {
            level.Announce("Crowded");
        }
    }

    protected override void StartStep()
    {
        units = Object.GetAllBelow<PlacementPuzzleUnit>();
        cells = Object.GetAllBelow<PlacementPuzzleCell>();
        units.ForEach(unit => unit.InitGame(this));
    }
}
