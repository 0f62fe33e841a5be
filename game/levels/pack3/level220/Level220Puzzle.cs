using Quorvik.Module;

namespace Tamsel;

/// <summary>The forehead of the stone face. Two stones must lead each of three colours from the left temple to its fruit on the right.</summary>
public sealed class Level220Puzzle : SceneComponent
{
    /// <summary>The two slots, from the left.</summary>
    public List<Level220PuzzleBlank> blanks = [];
    public DoorPuzzle doorPuzzle = null!;
    public SceneObject resultPieces = null!;
    public SceneObject dropPieces = null!;

    /// <summary>What comes from the left temple, from the top, and the colour of a groove into which nothing flows.</summary>
    public List<Color> juices = [];
    public Color dry;

    private const int FirstOrder = 5;
    private const int OrderLimit = 10001;

    /// <summary>The drawing order of the stone that is put down next.</summary>
    public int CurrentOrder { get; private set; } = FirstOrder;

    public bool IsComplete { get; private set; }

    private static Level level => GameController.Instance.level;

    public void OnPieceStartDrag(Level220PuzzlePiece piece)
    {
        blanks.Find(blank => blank.piece == piece)?.piece = null;
        piece.grooves.ForEach(groove => groove.Color = dry);
        ShowFlow();
    }

    /// <summary>Returns whether a slot has taken the stone.</summary>
    public bool OnPieceEndDrag(Level220PuzzlePiece piece)
    {
        CurrentOrder = CurrentOrder + 2 < OrderLimit ? CurrentOrder + 2 : FirstOrder;
        Level220PuzzleBlank? nearest = blanks.Where(blank => blank.piece is null)
            .MinBy(blank => Vector3.Distance(blank.col.Transform.Position, piece.Transform.Position));
        if (nearest is null || level.IsPausing || !piece.IsIntersects(nearest.col))
        {
            if (blanks.Exists(blank => blank.piece is not null && piece.IsIntersects(blank.col)))
            {
                level.Announce("Occupied");
            }
            else
            {
                level.PlaySound("Landing2");
            }

            return false;
        }

        (nearest.piece, piece.Transform.Position) = (piece, nearest.col.Transform.Position);
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Peek);
        ShowFlow();
        if (CheckComplete())
        {
            Complete();
        }
        else
        {
            level.Announce(Holds(3, 4) ? "Swapped" : blanks.Exists(blank => blank.piece is null) ? "Placed" : "Wrong");
        }

        return true;
    }

    public bool CheckComplete() => Holds(4, 3);

    public void Complete()
    {
        IsComplete = true;
        blanks.ForEach(blank => blank.piece?.autoBlink.Stop());
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Nope);
        (dropPieces.Active, resultPieces.Active) = (false, true);
        level.Announce("Solved");
        doorPuzzle.Complete(1.5f);
    }

    private bool Holds(int left, int right) => blanks[0].piece?.Num == left && blanks[1].piece?.Num == right;

    private void ShowFlow()
    {
        List<Color> flow = juices;
        foreach (Level220PuzzleBlank blank in blanks)
        {
            List<Color> beyond = juices.ConvertAll(_ => dry);
            for (int i = 0; blank.piece is { } piece && i < flow.Count; i++)
            {
                piece.grooves[i].Color = flow[i];
                if (piece.exits[i] >= 0)
                {
                    beyond[piece.exits[i]] = flow[i];
                }
            }

            flow = beyond;
            for (int i = 0; i < flow.Count; i++)
            {
                blank.outlets[i].Color = flow[i];
            }
        }
    }
}
