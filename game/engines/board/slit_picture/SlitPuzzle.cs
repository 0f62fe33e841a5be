namespace Tamsel;

/// <summary>A picture cut into strips that lie one above the other. They are dragged up and down until each is in its own row.
/// <para>The strips are its children, row 0 at its own place, and need <c>FixedOrder</c>. Their orders are 0 and less, so what lies behind them
/// belongs in the layer Bg. The level has the sounds "Move" and "Fix". It announces (<see cref="PuzzleShow"/>) "Placed" for a strip moved into its
/// own row, "Misplaced" for one moved into any other, and "Solved". Level 229 is an example.</para></summary>
public sealed class SlitPuzzle : SceneComponent
{
    /// <summary>The height of a row.</summary>
    public float Size = 1;
    public DoorPuzzle? doorPuzzle;

    private const int OrdersPerRow = 4;

    public List<SlitPuzzlePiece> pieces { get; private set; } = [];

    /// <summary>The lowest and the highest local y of a strip.</summary>
    public Vector2 moveRange { get; private set; }

    public int NumPieces => pieces.Count;

    public SlitPuzzlePiece? GetPiece(int pos) => pieces.Find(piece => piece.Pos == pos);

    public int PointToIndex(float y) => (int)(y / Size);

    /// <summary>Lower rows are drawn in front of higher ones.</summary>
    public void OrderAllPieces() => pieces.ForEach(piece => piece.SetOrder(-OrdersPerRow * piece.Pos));

    public bool CheckComplete()
    {
        bool isSolved = pieces.TrueForAll(piece => piece.Pos == piece.Id);
        if (isSolved)
        {
            GameController.Instance.level.Announce("Solved");
            doorPuzzle?.Complete(1);
        }

        return isSolved;
    }

    /// <summary>Gives every strip the row of its height.</summary>
    internal void CountRows()
    {
        int row = 0;
        foreach (SlitPuzzlePiece piece in pieces.OrderBy(piece => piece.Height))
        {
            piece.Pos = row++;
        }
    }

    /// <summary>Lays the other strips in their rows, but the one that the dragged strip moves towards comes as far to meet it.</summary>
    internal void MakeWayFor(SlitPuzzlePiece dragged)
    {
        float way = dragged.Height - (Size * dragged.Pos);
        SlitPuzzlePiece? neighbour = GetPiece(dragged.Pos + (way >= 0 ? 1 : -1));
        foreach (SlitPuzzlePiece piece in pieces)
        {
            if (piece != dragged)
            {
                piece.Height = (Size * piece.Pos) - (piece == neighbour ? way : 0);
            }
        }
    }

    internal void SnapAllPieces() => pieces.ForEach(piece => piece.Height = Size * piece.Pos);

    protected override void StartStep()
    {
        pieces = Object.GetAllBelow<SlitPuzzlePiece>();
        pieces.ForEach(piece => piece.InitGame(this));
        moveRange = new Vector2(0, Size * (NumPieces - 1));
        OrderAllPieces();
    }
}
