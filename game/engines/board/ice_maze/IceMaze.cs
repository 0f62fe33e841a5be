using static Tamsel.IceMazeObject.Type;

namespace Tamsel;

/// <summary>A swipe sends the hero sliding until a wall or a locked door stops him. On his way he takes swords and keys, beats enemies with a
/// sword and opens one door with each key. The stairs win; a hole, the edge and an enemy whom he meets unarmed lose. A level lays out
/// <see cref="IceMazeObject"/>s as children of the board, best the templates of this folder, which are drawn for cells of 2 units; level 187 shows
/// it. Rows are drawn from order 0 downwards, so the floor belongs into the layer Bg. The scene may answer Tapped, Sliding, Locked, Armed, Struck,
/// Opened, Fell, Beaten and Solved (<see cref="PuzzleShow"/>).</summary>
public class IceMaze : GameBoard
{
    public IceMazePlayer player = null!;

    /// <summary>The way that a swipe must cover on one axis.</summary>
    public float moveDetectLen = 2;

    /// <summary>The scratches that the hero leaves on the ice: a line in the space of the board.</summary>
    public LineRenderer? tracks;

    private const float StepTime = 0.15f;
    private const float DissolveTime = 0.5f;
    private const float EndingTime = 1;

    private Vector2 moveVec;

    public IceMaze() => keys = new();

    public List<IceMazeObject> objects { get; protected set; } = [];

    public IceMazeObject? GetObject(Cell cell) => objects.Find(o => o.Pos == cell && !o.IsDead && o != player);

    protected override void StartStep()
    {
        objects = Object.GetAllBelow<IceMazeObject>();
        objects.ForEach(o => Put(o, PointToGrid(o.Transform.LocalPosition)));
    }

    protected void Put(IceMazeObject o, Cell cell)
    {
        (o.Pos, o.Transform.LocalPosition) = (cell, GridToPoint(cell));
        o.SortOrder();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        base.TouchDown(touchPt);
        moveVec = Vector2.Zero;
    }

    protected override void TouchMove(Vector2 touchPt)
    {
        base.TouchMove(touchPt);
        moveVec += deltaTouchMove;
        if (Swipe.DirectionOf(moveVec, moveDetectLen) is { } direction)
        {
            StartRoutine(CoMove(direction));
        }
    }

    protected override void TouchUp(Vector2 touchPt) => level.Announce("Tapped");

    protected override void KeyDown(Cell direction) => StartRoutine(CoMove(direction));

    /// <summary>The last point of the tracks stays under the hero's feet while he slides.</summary>
    protected override void LateFrameStep()
    {
        if (tracks is { Points.Count: > 0 } && IsInBoard(PointToGrid(player.Transform.LocalPosition)))
        {
            tracks.Points[^1] = player.Transform.LocalPosition;
        }
    }

    private IEnumerator CoMove(Cell direction)
    {
        CancelTouch();
        level.SetInputState(false);
        for (bool isFirstStep = true; ; isFirstStep = false)
        {
            Cell next = player.Pos + direction;
            IceMazeObject? o = GetObject(next);
            if (o?.type == Wall || (o?.type == Door && !player.HasKey))
            {
                StopAt(o);
                yield break;
            }

            if (o?.type == Door)
            {
                yield return CoOpenDoor(o);
            }

            if (isFirstStep)
            {
                PushOff(direction);
            }

            yield return this.CoSlide(player.Transform, next, StepTime);
            Put(player, next);
            switch (IsInBoard(next) ? o?.type : Hole)
            {
                case Sword:
                    yield return CoGetSword(o!);
                    break;
                case Key:
                    yield return CoGetKey(o!);
                    break;
                case Enemy when player.HasSword:
                    yield return CoAttack(o!);
                    break;
                case Enemy:
                    yield return CoLose(o!);
                    yield break;
                case Hole:
                    yield return CoFall();
                    yield break;
                case Stairs:
                    yield return CoComplete();
                    yield break;
            }
        }
    }

    private void PushOff(Cell direction)
    {
        level.PlaySound("Rub");
        level.Announce("Sliding");
        player.Transform.LocalAngles = new Vector3(0, direction.X > 0 ? 180 : 0, 0);
        player.PlayAnimSimple("Slide");
        if (tracks is { Points.Count: 0 })
        {
            tracks.Points.Add(player.Transform.LocalPosition);
        }

        tracks?.Points.Add(player.Transform.LocalPosition);
    }

    private void StopAt(IceMazeObject o)
    {
        level.PlaySound("Landing2");
        o.Get<ClipPlayer>()?.PlayIfAny("Bumped");
        player.PlayIdleAnim();
        if (o.type == Door)
        {
            level.Announce("Locked");
        }

        level.SetInputState(true);
    }

    private IEnumerator CoGetSword(IceMazeObject o)
    {
        player.HasSword = true;
        level.Announce("Armed");
        return CoTake(o);
    }

    private IEnumerator CoGetKey(IceMazeObject o)
    {
        player.HasKey = true;
        return CoTake(o);
    }

    private IEnumerator CoTake(IceMazeObject o)
    {
        level.PlaySound("Solved");
        o.Dead();
        return player.CoPlayAnim("Take", 0);
    }

    private IEnumerator CoAttack(IceMazeObject enemy)
    {
        level.PlaySound("Sword3");
        level.Announce("Struck");
        enemy.Dissolve(DissolveTime);
        return player.CoPlayAnim("Attack", DissolveTime);
    }

    private IEnumerator CoOpenDoor(IceMazeObject door)
    {
        level.PlaySound("DoorClose");
        level.Announce("Opened");
        door.Dissolve(DissolveTime);
        yield return DissolveTime;
        player.HasKey = false;
    }

    private IEnumerator CoComplete()
    {
        Leave("Solved2", "Win");
        yield return EndingTime;
        level.CompleteAfter("Solved");
    }

    private IEnumerator CoLose(IceMazeObject enemy)
    {
        Leave("Sword4", "Lose");
        enemy.Get<ClipPlayer>()?.PlayIfAny("Strike");
        level.Announce("Beaten");
        yield return EndingTime;
        level.FailAndReloadLevel();
    }

    private IEnumerator CoFall()
    {
        Leave("Surprise", "Fall");
        level.Announce("Fell");
        Vector3 scale = player.Transform.LocalScale;
        yield return GameController.Instance.CoTimeAction(EndingTime, t => player.Transform.LocalScale = scale * MathF.Max(1 - t, 0));
        level.FailAndReloadLevel();
    }

    private void Leave(string sound, string state)
    {
        level.PlaySound(sound);
        player.PlayAnimSimple(state);
        player.shadow?.Active = false;
        player.dead.Dead(EndingTime, 0, isSetInactive: false);
    }
}
