namespace Tamsel;

/// <summary>A sudoku of 4 x 4 pictures. The player drags the loose <see cref="SudokuPiece"/>s onto it until every column, row and room of
/// 2 x 2 holds four different ones. It cannot be lost.
/// <para>A scene begins with <c>use="Sudoku"</c> at the middle of the board, which is 10 units wide and high, and adds: <see cref="level"/>,
/// the four <see cref="pieceImages"/>, the given pieces as the grid <see cref="data"/>, the place and size of the part <c>Hand</c>, and the
/// pictures and states of the part <c>Piece</c>. The board's own picture lies in the layer Bg, since pieces on it have orders below 0.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Placed", "Clash" for a piece that meets its own kind, "Occupied" for one dropped on another,
/// and "Solved". Runs say <c>drag Piece{id=1, IsLoose} to Sudoku[0 3]</c>. Level 27 is an example.</para></summary>
public sealed class SudokuBoard : SceneComponent
{
    /// <summary>The width and height of a cell, in units.</summary>
    public const float PIECE_SIZE = 2.5f;

    /// <summary>The cells along a side of the board, and of a room.</summary>
    public int BoardSize = 4;
    public int RoomSize = 2;

    public SudokuPiece pieceTemplate = null!;

    /// <summary>The area over which the loose pieces are scattered.</summary>
    public BoxCollider handPosition = null!;

    /// <summary>The pictures of the ids 1 to 4.</summary>
    public List<Sprite> pieceImages = [];

    public Level level = null!;

    /// <summary>The id in each cell, row by row from the bottom. Empty cells hold 0 or less.</summary>
    public List<int> data = [];

    private const int Empty = -1;

    /// <summary>How many places a loose piece tries in the hand area, so that none is hidden below another.</summary>
    private const int ScatterTries = 40;

    public List<SudokuPiece> pieces { get; } = [];

    private IEnumerable<Cell> Cells => Enumerable.Range(0, data.Count).Select(index => new Cell(index % BoardSize, index / BoardSize));

    private Vector3 LowerLeft => Transform.Position - (new Vector3(BoardSize, BoardSize, 0) * PIECE_SIZE / 2);

    // Finger: from a place in the world to a cell.

    /// <summary>Puts a piece that was let go on the cell below it. Beside the board or on another piece it stays loose.</summary>
    public bool DropPiece(SudokuPiece p, out Cell pos)
    {
        pos = CellAt(p.Transform.Position);
        bool isPlaced = Move(p, pos);
        ShowDrop(p, pos);
        return isPlaced;
    }

    private Cell CellAt(Vector3 point)
    {
        Vector3 cells = (point - LowerLeft) / PIECE_SIZE;
        return new Cell((int)MathF.Floor(cells.X), (int)MathF.Floor(cells.Y));
    }

    // Rules: cells and ids only.

    public int GetId(Cell pos) => data[pos.X + (pos.Y * BoardSize)];

    public void SetId(Cell pos, int id) => data[pos.X + (pos.Y * BoardSize)] = id;

    public bool CheckComplete() => Cells.All(pos => GetId(pos) > 0 && !Clashes(pos));

    /// <summary>A piece leaves its cell whether or not the new one takes it.</summary>
    private bool Move(SudokuPiece piece, Cell to)
    {
        if (!piece.IsLoose)
        {
            SetId(piece.pos, Empty);
        }

        bool isFree = IsOnBoard(to) && GetId(to) <= 0;
        if (isFree)
        {
            SetId(to, piece.id);
        }

        piece.pos = isFree ? to : SudokuPiece.NoCell;
        return isFree;
    }

    private bool IsOnBoard(Cell pos) => pos.X >= 0 && pos.Y >= 0 && pos.X < BoardSize && pos.Y < BoardSize;

    /// <summary>Whether the id in a cell is there again in its column, row or room.</summary>
    private bool Clashes(Cell pos) => Cells.Any(other => other != pos && GetId(other) == GetId(pos)
        && (other.X == pos.X || other.Y == pos.Y || RoomOf(other) == RoomOf(pos)));

    private Cell RoomOf(Cell pos) => new(pos.X / RoomSize, pos.Y / RoomSize);

    // View: pictures, sounds and the ending.

    /// <summary>The middle of a cell in the world.</summary>
    public Vector3 XYPosition(Cell pos) => (LowerLeft + (new Vector3(pos.X + 0.5f, pos.Y + 0.5f, 0) * PIECE_SIZE)) with { Z = 0 };

    /// <summary>The highest drawing order of all other pieces, and at least 1.</summary>
    public int TopOrder(SudokuPiece piece) => pieces.Where(other => other != piece).Select(other => other.sr.Order).Append(1).Max();

    protected override void StartStep()
    {
        List<int> pool = [.. Enumerable.Range(1, BoardSize).SelectMany(id => Enumerable.Repeat(id, BoardSize))];
        foreach (Cell pos in Cells.Where(pos => GetId(pos) > 0))
        {
            SudokuPiece given = AddPiece(GetId(pos), XYPosition(pos), isFixed: true);
            given.pos = pos;
            ShowOnCell(given);
            pool.Remove(given.id);
        }

        Util.Shuffle(pool);
        for (int i = 0; i < pool.Count; i++)
        {
            AddPiece(pool[i], RoomyPlaceInHand(), isFixed: false).SetOrder(i);
        }

        ShowMoods(isSolved: false);
    }

    private SudokuPiece AddPiece(int id, Vector3 place, bool isFixed)
    {
        SudokuPiece piece = pieceTemplate.Object.Clone().Get<SudokuPiece>()!;
        piece.Transform.Position = place;
        piece.InitPiece(id, this, isFixed);
        piece.Object.Active = true;
        pieces.Add(piece);
        return piece;
    }

    /// <summary>Of some random points of the hand area, the one farthest from all pieces.</summary>
    private Vector3 RoomyPlaceInHand()
    {
        (Vector3 center, Vector3 reach) = (handPosition.Bounds.Center, handPosition.Bounds.Extents);
        return Enumerable.Range(0, ScatterTries)
            .Select(_ => new Vector3(center.X + Util.RandF(-reach.X, reach.X), center.Y + Util.RandF(-reach.Y, reach.Y), 0))
            .MaxBy(place => pieces.Min(piece => (float?)Vector3.Distance(piece.Transform.Position, place)));
    }

    private void ShowDrop(SudokuPiece piece, Cell target)
    {
        if (piece.IsLoose)
        {
            piece.Uncover(pieces);
        }

        bool isSolved = CheckComplete();
        ShowMoods(isSolved);
        if (piece.IsLoose)
        {
            piece.SetOrder(TopOrder(piece) + 1);
            if (IsOnBoard(target))
            {
                level.Announce("Occupied");
            }

            return;
        }

        ShowOnCell(piece);
        SoundManager.Instance.PlaySE("Select4");
        GameController.Instance.VibrationPop();
        if (isSolved)
        {
            level.CompleteAfter("Solved");
        }
        else
        {
            level.Announce(Clashes(piece.pos) ? "Clash" : "Placed");
        }
    }

    /// <summary>Lower rows are drawn in front of higher ones, and all of them behind the loose pieces.</summary>
    private void ShowOnCell(SudokuPiece piece)
    {
        piece.Transform.Position = XYPosition(piece.pos);
        piece.SetOrder(-1 - piece.pos.Y);
    }

    private void ShowMoods(bool isSolved)
    {
        foreach (SudokuPiece piece in pieces)
        {
            piece.ShowMood(isSolved ? "Solved" : MoodOf(piece));
        }
    }

    private string MoodOf(SudokuPiece piece) => piece.IsLoose
        ? IsOnBoard(CellAt(piece.Transform.Position)) ? "Perched" : "Loose"
        : Clashes(piece.pos) ? "Clash" : "Default";
}
