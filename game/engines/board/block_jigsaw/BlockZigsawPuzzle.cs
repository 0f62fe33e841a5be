namespace Tamsel;

/// <summary>A picture in pieces that are made of square cells. It is solved when each piece lies on its own place.
/// <para>A scene gives the board its grid and, as children, a <see cref="BlockZigsawPiece"/> for each piece. Pieces of one shape cannot
/// stand in for each other, so give each its own, or a picture that tells them apart. The cast answers through <see cref="PuzzleShow"/>:
/// "Placed", "Refused" for a drop on the board that does not fit, and "Solved".</para></summary>
public class BlockZigsawPuzzle : GameBoard
{
    /// <summary>The drawing orders that one piece takes.</summary>
    public int dragOrderUp = 3;

    /// <summary>Without one, the solved puzzle wins the level.</summary>
    public DoorPuzzle? doorPuzzle;

    protected const int Empty = -1;

    private const int OrderLimit = 9999;

    public List<BlockZigsawPiece> pieces { get; protected set; } = [];

    /// <summary>The drawing order of the piece that was lifted last.</summary>
    public int dragOrder { get; protected set; }

    /// <summary>The id of the piece that belongs on each cell, row by row from the bottom.</summary>
    public List<int> answer { get; protected set; } = [];

    /// <summary>The id of the piece that lies on each cell.</summary>
    public List<int> data { get; protected set; } = [];

    /// <summary>Moves on to the drawing order in front of all pieces.</summary>
    public int GetDragOrder() => dragOrder = dragOrder + dragOrderUp < OrderLimit ? dragOrder + dragOrderUp : 0;

    public int GetData(Cell pos) => IsInBoard(pos) ? data[IndexOf(pos)] : Empty;

    /// <summary>Whether a piece finds room with its centre on that cell.</summary>
    public bool IsSetPiece(BlockZigsawPiece piece, Cell pos) => piece.CellsAt(pos).All(cell => IsInBoard(cell) && GetData(cell) == Empty);

    public void SetPiece(BlockZigsawPiece piece, Cell pos) => Write(data, piece, pos);

    public virtual bool CheckComplete() => data.SequenceEqual(answer);

    public virtual void Complete() => StartRoutine(CoComplete());

    internal void Lift(BlockZigsawPiece piece)
    {
        piece.SetOrder(GetDragOrder());
        data = data.ConvertAll(id => id == piece.id ? Empty : id);
    }

    /// <summary>A piece that finds no room stays loose where it is, until another one that is moved makes room for it. So does one that a
    /// dialog takes out of the hand.</summary>
    internal void Drop(BlockZigsawPiece piece)
    {
        bool isPlaced = !level.IsPausing && Settle(piece);
        if (isPlaced)
        {
            level.PlaySound("Switch3");
        }
        else if (level.IsPausing || PointToGrid(piece.Transform.LocalPosition) == OffBoard)
        {
            level.PlaySound("Landing2");
        }
        else
        {
            level.Announce("Refused");
        }

        if (!level.IsPausing)
        {
            pieces.ForEach(other => isPlaced |= Settle(other));
        }

        if (!data.Contains(piece.id))
        {
            piece.Transform.Position += Aside.Way(piece.Zones, pieces.Where(other => other != piece).Select(other => other.Zones));
        }

        if (isPlaced)
        {
            level.Announce("Placed");
            if (CheckComplete())
            {
                Complete();
            }
        }
    }

    protected override void StartStep()
    {
        InitPieces();
        answer = [.. data];
        pieces.ForEach(piece => Write(answer, piece, piece.answerPos));
    }

    /// <summary>Begins with an empty board and all pieces loose.</summary>
    protected void InitPieces()
    {
        data = [.. Enumerable.Repeat(Empty, gridSize.X * gridSize.Y)];
        pieces = Object.GetAllBelow<BlockZigsawPiece>();
        dragOrder = dragOrderUp * pieces.Count;
        pieces.ForEach(piece => piece.Init(this));
    }

    protected int IndexOf(Cell pos) => pos.X + (pos.Y * gridSize.X);

    /// <summary>Puts a loose piece on the cells below it, if they are free.</summary>
    private bool Settle(BlockZigsawPiece piece)
    {
        Cell pos = PointToGrid(piece.Transform.LocalPosition);
        bool hasRoom = pos != OffBoard && !data.Contains(piece.id) && IsSetPiece(piece, pos);
        if (hasRoom)
        {
            piece.Transform.LocalPosition = GridToPoint(pos);
            SetPiece(piece, pos);
        }

        return hasRoom;
    }

    private void Write(List<int> grid, BlockZigsawPiece piece, Cell pos)
    {
        foreach (Cell cell in piece.CellsAt(pos))
        {
            grid[IndexOf(cell)] = piece.id;
        }
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        pieces.ForEach(piece => piece.HideOutline());
        level.PlaySound("Solved");
        level.Announce("Solved");
        yield return 0.5f;
        Vector3 start = Transform.LocalPosition;
        yield return GameController.Instance.CoTimeAction(1, t => Transform.LocalPosition = start with { Y = start.Y * (1 - Math.Clamp(t, 0, 1)) });
        if (doorPuzzle is null)
        {
            level.Complete();
        }
        else
        {
            doorPuzzle.Complete(1);
        }
    }
}
