namespace Tamsel;

/// <summary>Pieces are carried from spot to spot, and must all stand on answer spots before the moves run out. Below it lie the
/// <see cref="TrianglePuzzleGrid"/> spots, the <see cref="TrianglePuzzlePiece"/>s, each near its first spot, and any <see cref="TrianglePuzzleClue"/>s.
/// The scene may answer "Moved", "Occupied", "LastMove" (one is left), "Solved" and "OutOfMoves" (see <see cref="PuzzleShow"/>).</summary>
public sealed class TrianglePuzzle : SceneComponent
{
    public TrianglePuzzleCounter counter = null!;
    public DoorPuzzle? doorPuzzle;

    public List<TrianglePuzzlePiece> pieces { get; private set; } = [];

    public List<TrianglePuzzleGrid> grid { get; private set; } = [];

    public bool IsComplete => pieces.TrueForAll(piece => piece.grid.IsAnswer);

    /// <summary>Puts the piece on the free spot that it covers. Returns whether that was a move.</summary>
    public bool OnDropPiece(TrianglePuzzlePiece piece)
    {
        Level level = piece.level;
        TrianglePuzzleGrid spot = NearestSpot(piece);
        if (!piece.col!.Bounds.Contains(spot.Transform.Position))
        {
            return false;
        }

        if (pieces.Exists(other => other != piece && other.grid == spot))
        {
            level.Announce("Occupied");
            return false;
        }

        bool moved = piece.grid != spot;
        piece.FixGrid(spot);
        if (moved)
        {
            counter.DecreasePoint();
            ShowClues();
            level.Announce(IsComplete ? "Solved" : counter.IsDead ? "OutOfMoves" : counter.MovesLeft == 1 ? "LastMove" : "Moved");
        }

        if (IsComplete)
        {
            doorPuzzle?.Complete(1);
        }
        else if (counter.IsDead)
        {
            level.SetInputState(false);
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, 0.5f);
        }

        return moved;
    }

    protected override void StartStep()
    {
        grid = Object.GetAllBelow<TrianglePuzzleGrid>();
        pieces = Object.GetAllBelow<TrianglePuzzlePiece>();
        foreach (TrianglePuzzlePiece piece in pieces)
        {
            piece.InitGame(this);
            piece.FixGrid(NearestSpot(piece));
        }

        ShowClues();
    }

    private TrianglePuzzleGrid NearestSpot(TrianglePuzzlePiece piece) =>
        grid.MinBy(spot => Vector3.DistanceSquared(spot.Transform.Position, piece.Transform.Position))!;

    private void ShowClues() => Object.GetAllBelow<TrianglePuzzleClue>().ForEach(clue => clue.Show(pieces));
}
