using Type = Tamsel.MirrorMazeObject.Type;

namespace Tamsel;

/// <summary>A maze in which one swipe moves two heroes, one as the other's mirror image. Who is blocked stays, while the other walks on. A door
/// is open while somebody stands on its switch. It is won when they stand side by side, and lost when one steps on an enemy.
/// <para>A scene gives it <c>gridSize</c>, <c>tileSize</c>, <see cref="floorTiles"/> and a hidden <see cref="hug"/>, and lays out two boards
/// below it: the <see cref="MirrorMazeFloor"/>s, and the <see cref="MirrorMazeObject"/>s with two <see cref="MirrorMazePlayer"/>s among them.
/// Its pictures take the drawing orders up to ten for each row, and ten more.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Moved", "Blocked" when neither hero can move, "PushedBack" when a door shuts on one,
/// "Caught" and "Solved". Runs say <c>drag screen up 2</c>. Level 162 is an example.</para></summary>
public sealed class MirrorMaze : GameBoard
{
    /// <summary>How far a finger moves for a swipe.</summary>
    public float touchDetectLen = 1;

    /// <summary>Seconds for one step.</summary>
    public float moveTime = 0.1f;

    /// <summary>Shown in place of the heroes when they meet.</summary>
    public SceneObject hug = null!;

    /// <summary>Each floor shows one of these.</summary>
    public List<Sprite> floorTiles = [];

    private const float DissolveTime = 1;
    private const float HugTime = 0.5f;

    private List<MirrorMazeObject> items = [];
    private List<MirrorMazeFloor> floors = [];

    /// <summary>The way of the finger since it came down.</summary>
    private Vector2 touchVec;

    /// <summary>Whether this touch has made its move.</summary>
    private bool isMoved;

    /// <summary>Whether a door has shut on a hero in this move.</summary>
    private bool isPushedBack;

    public MirrorMaze() => keys = new();

    /// <summary>They move in this order: that of the board's cells, from the lower left.</summary>
    public List<MirrorMazePlayer> players { get; private set; } = [];

    public Cell CellOf(SceneComponent thing) => PointToGrid(Transform.ToLocal(thing.Transform.Position));

    protected override void StartStep()
    {
        floors = Object.GetAllBelow<MirrorMazeFloor>();
        floors.ForEach(floor => floor.Init(this));
        List<MirrorMazeObject> all = Object.GetAllBelow<MirrorMazeObject>();
        all.ForEach(thing => thing.UpdatePos(CellOf(thing), this, isUpdatePosition: true));
        (players, items) = ([.. all.OfType<MirrorMazePlayer>()], all.FindAll(thing => thing.type != Type.Player));
    }

    // Finger: from a swipe to a direction.

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        (isMoved, touchVec) = (false, Vector2.Zero);
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        touchVec += deltaTouchMove;
        Vector2 way = Vector2.Abs(touchVec);
        if (!isMoved && MathF.Max(way.X, way.Y) >= touchDetectLen)
        {
            isMoved = true;
            Swipe(way.X >= way.Y ? new Cell(MathF.Sign(touchVec.X), 0) : new Cell(0, MathF.Sign(touchVec.Y)));
        }
    }

    protected override void KeyDown(Cell direction) => Swipe(direction);

    private void Swipe(Cell v)
    {
        isPushedBack = false;
        bool isAnyMoved = false;
        foreach (MirrorMazePlayer player in players)
        {
            bool isTaken = MovePlayer(player, v);
            player.ShowStep(StepOf(player, v), isTaken);
            isAnyMoved |= isTaken;
        }

        level.Announce(isPushedBack ? "PushedBack" : isAnyMoved ? "Moved" : "Blocked");
        StartRoutine(CoMovePlayers(moveTime));
    }

    // Rules: cells only.

    public MirrorMazeObject? GetItem(Cell cell) => items.Find(item => item.Pos == cell);

    public MirrorMazePlayer? GetPlayer(Cell cell) => players.Find(player => player.Pos == cell);

    public MirrorMazeFloor? GetFloor(Cell cell) => floors.Find(floor => floor.Pos == cell);

    public MirrorMazePlayer OtherPlayer(MirrorMazePlayer p) => players.First(other => other != p);

    public bool CheckComplete()
    {
        Cell apart = players[0].Pos - players[1].Pos;
        return Math.Abs(apart.X) + Math.Abs(apart.Y) == 1;
    }

    /// <summary>Returns whether he could take the step.</summary>
    public bool MovePlayer(MirrorMazePlayer player, Cell v)
    {
        Cell target = player.Pos + StepOf(player, v);
        if (GetFloor(target) is null || GetPlayer(target) is not null || GetItem(target) is { type: Type.Door, IsActive: true })
        {
            return false;
        }

        if (GetItem(player.Pos) is { type: Type.Switch, targetObject: { } door } left)
        {
            door.OpenDoor(false);
            left.SwitchOn(false);
            MirrorMazePlayer other = OtherPlayer(player);
            if (other.Pos == door.Pos)
            {
                // that cell cannot be the target: on it he would have stood beside the switch, and the maze would be won
                other.UpdatePos(other.lastPos, this, isUpdatePosition: true);
                isPushedBack = true;
            }
        }

        CancelTouch();
        player.UpdatePos(target, this, isUpdatePosition: false);
        return true;
    }

    private static Cell StepOf(MirrorMazePlayer player, Cell v) => new(player.moveDir.X * v.X, player.moveDir.Y * v.Y);

    // View: the step, what waits at its end, and the endings.

    private IEnumerator CoMovePlayers(float time)
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Landing2");
        players.ForEach(player => StartRoutine(CoMovePlayer(player, time)));
        bool isFailed = players.Exists(player => !player.IsActive);
        if (isFailed)
        {
            level.PlaySEInList("Lose");
        }

        yield return time;
        yield return null;
        if (isFailed)
        {
            level.FailAfter("Caught");
        }
        else if (CheckComplete())
        {
            yield return CoComplete();
        }
        else
        {
            level.SetInputState(true);
        }
    }

    private IEnumerator CoMovePlayer(MirrorMazePlayer p, float time)
    {
        MirrorMazeObject? item = GetItem(p.Pos);
        if (item?.type == Type.Enemy)
        {
            item.Attack();
            p.Dead(DissolveTime);
        }

        (Vector3 from, Vector3 to, float share) = (p.Transform.LocalPosition, GridToPoint(p.Pos), p.IsActive ? 1 : 0.5f);
        yield return GameController.Instance.CoTimeAction(time, t => p.Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1) * share));
        p.UpdatePos(p.Pos, this, p.IsActive);
        if (item?.type == Type.Switch && item.Pos == p.Pos)
        {
            item.targetObject!.OpenDoor(true);
            item.SwitchOn(true);
        }
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.PlaySE("Solved2");
        hug.Transform.Position = players[0].Transform.Position;
        hug.Active = true;
        players.ForEach(player => player.Object.Active = false);
        yield return HugTime;
        level.CompleteAfter("Solved");
    }
}
