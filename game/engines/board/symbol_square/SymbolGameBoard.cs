using Quorvik.Module;

namespace Tamsel;

/// <summary>A square on which the player lays strips of symbols, until no row and no column is short of one or holds one twice. It cannot
/// be lost.
/// <para>A scene lays out <c>SymbolCell</c>s below it as a board; those with an id are given. The strips are <see cref="SymbolDragPiece"/>s
/// outside its object, each a board of such cells.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Placed", "Clash" for a strip that repeats a symbol, and "NoRoom" for one dropped over
/// other symbols or the edge. Level 145 is an example.</para></summary>
public sealed class SymbolGameBoard : SceneComponent
{
    /// <summary>The number of rows and of columns.</summary>
    public int boardSize = 4;

    /// <summary>Is told when the square is solved.</summary>
    public Level145Controller? controller;

    private List<SymbolPiece> pieces = [];

    /// <summary>The cells that the dragged strip is aimed at: fewer than it needs where it reaches over the edge.</summary>
    private List<SymbolPiece> selects = [];

    // Finger: from the place of a strip to its cells.

    public void CheckDropPiece(SymbolDragPiece strip)
    {
        SymbolPiece? target = CellUnder(strip);
        if (target != selects.FirstOrDefault())
        {
            Select(target is null ? [] : GetPieces(target.pos, strip.Len, strip.IsHorizontal), strip);
        }
    }

    /// <summary>Returns whether the strip lies on the board now. A dialog that takes it out of the hand makes no move.</summary>
    public bool EndDragPiece(SymbolDragPiece strip)
    {
        CheckDropPiece(strip);
        List<SymbolPiece> cells = strip.level.IsPausing ? [] : selects;
        Select([], strip);
        bool isPlaced = Put(strip, cells);
        if (cells.Count > 0)
        {
            ShowDrop(strip, cells, isPlaced);
        }

        return isPlaced;
    }

    private SymbolPiece? CellUnder(SymbolDragPiece strip)
    {
        (SymbolPiece? found, float nearest) = (null, float.MaxValue);
        foreach (SymbolPiece cell in pieces)
        {
            float distance = Vector3.Distance(cell.Transform.Position, strip.Transform.Position);
            if (distance < nearest && cell.col.Bounds.Overlaps(strip.PieceCol.Bounds))
            {
                (found, nearest) = (cell, distance);
            }
        }

        return found;
    }

    // Rules: cells and ids only.

    public SymbolPiece? GetPiece(int x, int y) => pieces.Find(cell => cell.pos == new Cell(x, y));

    /// <summary>The cells from there to the right or downwards, as far as the board goes.</summary>
    public List<SymbolPiece> GetPieces(Cell start, int len, bool isHorizontal) =>
        [.. Enumerable.Range(0, len).Select(i => isHorizontal ? GetPiece(start.X + i, start.Y) : GetPiece(start.X, start.Y - i)).OfType<SymbolPiece>()];

    public static bool EnableSelect(List<SymbolPiece> cells) => cells.TrueForAll(cell => cell.id <= 0);

    public bool CheckComplete() => pieces.Count(cell => cell.id > 0 && !Clashes(cell)) == boardSize * boardSize;

    public void StartDragPiece(SymbolDragPiece strip)
    {
        GetPieces(strip.pos, strip.Len, strip.IsHorizontal).ForEach(cell => cell.id = 0);
        ShowClashes();
    }

    private static bool Fits(SymbolDragPiece strip, List<SymbolPiece> cells) => cells.Count == strip.Len && EnableSelect(cells);

    private static bool Put(SymbolDragPiece strip, List<SymbolPiece> cells)
    {
        bool fits = Fits(strip, cells);
        strip.pos = fits ? cells[0].pos : GameBoard.OffBoard;
        for (int i = 0; fits && i < cells.Count; i++)
        {
            cells[i].id = strip.pieces[i].id;
        }

        return fits;
    }

    private bool Clashes(SymbolPiece cell) =>
        cell.id > 0 && pieces.Exists(other => other != cell && other.id == cell.id && (other.pos.X == cell.pos.X || other.pos.Y == cell.pos.Y));

    // View: lights, sounds and the cast.

    protected override void CreateStep() => pieces = Object.GetAllBelow<SymbolPiece>(hiddenToo: true);

    private void Select(List<SymbolPiece> cells, SymbolDragPiece strip)
    {
        selects.ForEach(cell => cell.Select(false));
        selects = cells;
        selects.ForEach(cell => cell.Select(Fits(strip, cells)));
    }

    private void ShowClashes() => pieces.ForEach(cell => cell.clashMark.Active = Clashes(cell));

    private void ShowDrop(SymbolDragPiece strip, List<SymbolPiece> cells, bool isPlaced)
    {
        if (!isPlaced)
        {
            strip.level.Announce("NoRoom");
            return;
        }

        strip.Transform.Position = cells[0].Transform.Position;
        GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Pop);
        ShowClashes();
        strip.level.Announce(cells.Exists(Clashes) ? "Clash" : "Placed");
        if (CheckComplete())
        {
            controller?.GameComplete();
        }
    }
}
