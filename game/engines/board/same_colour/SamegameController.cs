namespace Tamsel;

/// <summary>Coloured creatures on a grid, and an archer with counted arrows. A tap shoots a creature and all of its colour that are joined to
/// it; those above fall straight down. An empty board wins, and an empty quiver fails the level.
/// <para>A scene begins with <c>use="SameColour"</c> at the middle of the lower left cell and adds: <see cref="size"/>, the grid
/// <see cref="data"/>, <see cref="colors"/> and <see cref="faces"/>, the arrows <see cref="step"/>, the objects of the archer and his counter,
/// and the pictures of the parts <c>Creature</c> (painted in white and grey), <c>Fright</c> and <c>Shaft</c>.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Shot", then "Single" or "Group" for what was hit, and "Solved" or "Stuck". Runs say
/// <c>tap SameColour[0 3]</c>. Level 49 is an example.</para></summary>
public sealed class SamegameController : SceneComponent
{
    /// <summary>The colours of the ids from 1 on.</summary>
    public List<Color> colors = [];

    /// <summary>The faces of the ids from 1 on, which tell them apart without their colour.</summary>
    public List<Sprite> faces = [];

    /// <summary>The living creatures. The first one of the scene is the pattern for all that are missing.</summary>
    public List<SamegamePiece> pieces = [];

    public Cell size;

    /// <summary>The id in each cell at the start, row by row from the bottom; 0 is empty.</summary>
    public List<int> data = [];

    /// <summary>The arrows that are left.</summary>
    public int step;

    /// <summary>The arrow in the archer's hand.</summary>
    public SceneObject archerArrow = null!;

    /// <summary>The arrow that sticks in a creature.</summary>
    public SceneObject arrow = null!;

    public Label arrowText = null!;

    /// <summary>The counter and the archer, which give way to <see cref="archerWin"/> if there is one.</summary>
    public SceneObject ui = null!;
    public SceneObject archer = null!;
    public SceneObject? archerWin;

    private const float FlightTime = 0.1f;
    private const float FrightTime = 0.5f;

    private static readonly Cell[] Neighbours = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    public enum State
    {
        Idle,
        Remove,
        Falling,
        Win,
        Lose,
    }

    public State state { get; private set; }

    private static Level level => GameController.Instance.level;

    // Finger: from a touch to a creature.

    private static SamegamePiece? TouchedPiece => InputManager.Instance is { State: InputManager.TouchState.Down } input
        && !level.disableInput && !input.IsPointerOverUIObject() ? input.TouchObject2D()?.Get<SamegamePiece>() : null;

    // Rules: cells and ids only.

    public int GetData(int x, int y) => data[x + (y * size.X)];

    public bool IsInData(int x, int y) => x >= 0 && x < size.X && y >= 0 && y < size.Y;

    public SamegamePiece? GetPiece(int x, int y) => IsInData(x, y) ? pieces.Find(piece => piece.pos == new Cell(x, y)) : null;

    public SamegamePiece? GetPiece(Cell pos) => GetPiece(pos.X, pos.Y);

    /// <summary>A creature, and after it all of its colour that are joined to it side by side.</summary>
    public List<SamegamePiece> GetConnectedPieces(SamegamePiece piece)
    {
        List<SamegamePiece> group = [];
        Stack<SamegamePiece> open = new([piece]);
        while (open.TryPop(out SamegamePiece? next))
        {
            group.Add(next);
            foreach (Cell side in Neighbours)
            {
                if (GetPiece(next.pos + side) is { } other && other.id == piece.id && !open.Contains(other) && !group.Contains(other))
                {
                    open.Push(other);
                }
            }
        }

        return group;
    }

    /// <summary>Removes a creature's group and gives the others their new cells. Columns never close up sideways.</summary>
    public void RemovePiece(SamegamePiece p)
    {
        GetConnectedPieces(p).ForEach(piece => piece.Remove());
        pieces.RemoveAll(piece => piece.IsDead);
        foreach (SamegamePiece piece in pieces.OrderBy(piece => piece.pos.Y))
        {
            while (piece.pos.Y > 0 && GetPiece(piece.pos.X, piece.pos.Y - 1) is null)
            {
                piece.pos -= new Cell(0, 1);
            }
        }

        state = State.Falling;
    }

    // View: the shot, the fall and the ending.

    /// <summary>The middle of a cell, measured from this object.</summary>
    public Vector3 PosToVector3(Cell pos) => new(SamegamePiece.Width * pos.X, SamegamePiece.Height * pos.Y, 0);

    /// <summary>Lets every creature fall for a frame, and returns whether all have landed.</summary>
    public bool UpdateFalling() => pieces.Count(piece => piece.UpdateFall()) == pieces.Count;

    /// <summary>Ends the level if the board or the quiver is empty, and returns whether it did.</summary>
    public bool CheckGameEnd()
    {
        if (pieces.Count == 0)
        {
            state = State.Win;
            if (archerWin is not null)
            {
                (ui.Active, archer.Active, archerWin.Active) = (false, false, true);
            }

            level.CompleteAfter("Solved");
        }
        else if (step <= 0)
        {
            state = State.Lose;
            level.FailAfter("Stuck");
        }

        return state is State.Win or State.Lose;
    }

    protected override void StartStep()
    {
        IEnumerable<Cell> cells = Enumerable.Range(0, data.Count).Select(index => new Cell(index % size.X, index / size.X));
        foreach ((int index, Cell pos) in cells.Where(pos => GetData(pos.X, pos.Y) > 0).Index())
        {
            if (index == pieces.Count)
            {
                pieces.Add(pieces[0].Object.Clone(Object).Get<SamegamePiece>()!);
            }

            pieces[index].InitPiece(this, GetData(pos.X, pos.Y), pos);
        }

        arrowText.Text = $"{step}";
    }

    protected override void FrameStep()
    {
        if (level.IsPausing)
        {
            return;
        }

        if (state == State.Falling && UpdateFalling() && !CheckGameEnd())
        {
            state = State.Idle;
        }
        else if (state == State.Idle && TouchedPiece is { } piece)
        {
            arrowText.Text = $"{--step}";
            state = State.Remove;
            StartRoutine(CoRemove(piece));
        }
    }

    private IEnumerator CoRemove(SamegamePiece p)
    {
        archerArrow.Active = false;
        SoundManager.Instance.PlaySE("Shoot");
        level.Announce("Shot");
        yield return FlightTime;

        arrow.Transform.Position = Transform.ToWorld(PosToVector3(p.pos));
        arrow.Active = true;
        SoundManager.Instance.PlaySE("Arrow");
        GameController.Instance.VibrationPop();
        List<SamegamePiece> group = GetConnectedPieces(p);
        group.ForEach(piece => piece.Surprise());
        yield return FrightTime;

        arrow.Active = false;
        RemovePiece(p);
        archerArrow.Active = true;
        level.Announce(group.Count == 1 ? "Single" : "Group");
    }
}
