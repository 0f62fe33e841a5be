namespace Tamsel;

/// <summary>The king walks from tile to tile, and each tile crumbles behind him. With the last gem the door dissolves, and he must get to
/// <see cref="GoalPos"/>. A sword is good for one enemy, and an enemy is bad for a king without one. With no tile left to step on he fails.
/// <para>Below its object a scene holds a board of <see cref="OneStrokeMoveFloor"/>s, and one of <see cref="OneStrokeMoveGem"/>s and the
/// <see cref="OneStrokeMovePlayer"/>. Figures face left in them. The level brings the sounds "Walk", "Attack", "Sword" and "Dead".</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Step", "TooFar", "Gem", "Unlocked", "Locked" (he is at the door too early), "Armed", "Struck",
/// "Beaten", "Stuck" and "Solved".</para></summary>
public class OneStrokeMovePuzzle : GameBoard
{
    private static readonly Cell[] Ways = [new(-1, 0), new(0, -1), new(0, 1), new(1, 0)];

    /// <summary>The walker who moves.</summary>
    public OneStrokeMovePlayer player = null!;

    /// <summary>The cell before the door.</summary>
    public Cell GoalPos;
    public NoiseDead doorDead = null!;

    /// <summary>Whether he stays where he is after he has struck an enemy, instead of stepping into his place.</summary>
    public bool IsAttackAndStop;

    public List<OneStrokeMoveGem> items { get; private set; } = [];

    public List<OneStrokeMoveFloor> floors { get; private set; } = [];

    /// <summary>The tiles offered for the next step.</summary>
    public List<OneStrokeMoveFloor> targetFloors { get; } = [];

    /// <summary>Whether a tap may start a step.</summary>
    public bool IsActive { get; private set; }

    public bool IsDoorOpen => items.TrueForAll(item => item.type != OneStrokeMoveGem.Type.Gem || item.IsDead);

    public OneStrokeMoveFloor? GetFloor(Cell cell) => floors.Find(floor => floor.pos == cell);

    public OneStrokeMoveGem? GetGem(Cell cell) => GetItem(cell, OneStrokeMoveGem.Type.Gem);

    public OneStrokeMoveGem? GetSword(Cell cell) => GetItem(cell, OneStrokeMoveGem.Type.Sword);

    public OneStrokeMoveGem? GetEnemy(Cell cell) => GetItem(cell, OneStrokeMoveGem.Type.Enemy);

    protected override void CreateStep()
    {
        base.CreateStep();
        (items, floors) = (Object.GetAllBelow<OneStrokeMoveGem>(), Object.GetAllBelow<OneStrokeMoveFloor>());
        items.ForEach(item => item.Transform.LocalPosition = GridToPoint(item.pos));
        Place(player);
    }

    protected override void StartStep() => SetTurn();

    protected void Place(OneStrokeMovePlayer walker) => walker.Transform.LocalPosition = GridToPoint(walker.pos);

    /// <summary>Offers the tiles around the walker.</summary>
    protected virtual void SetTurn()
    {
        targetFloors.ForEach(floor => floor.Select(false));
        targetFloors.Clear();
        targetFloors.AddRange(TilesAround(player));
        targetFloors.ForEach(floor => floor.Select(true));
        IsActive = !CheckFailed();
    }

    protected virtual IEnumerable<OneStrokeMoveFloor> TilesAround(OneStrokeMovePlayer walker) =>
        Ways.Select(way => GetFloor(walker.pos + way)).OfType<OneStrokeMoveFloor>().Where(floor => !floor.IsDead);

    protected virtual bool CheckFailed()
    {
        if (targetFloors.Count > 0)
        {
            return false;
        }

        GameController.Instance.DelayedAction(() => level.FailAfter("Stuck"), 0.5f);
        return true;
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        Cell cell = PointToGrid(touchPt);
        if (!IsActive || cell == OffBoard)
        {
            return;
        }

        base.TouchDown(touchPt);
        if (targetFloors.Find(floor => floor.pos == cell) is { } target)
        {
            StartRoutine(CoMove(target));
        }
        else
        {
            level.Announce("TooFar");
        }
    }

    protected virtual void CheckDoorOpen()
    {
        if (IsDoorOpen)
        {
            SoundManager.Instance.PlaySE("Solved2");
            doorDead.Dead(1, 0, isSetInactive: false);
            level.Announce("Unlocked");
        }
    }

    protected virtual bool CheckComplete()
    {
        bool isThere = player.pos == GoalPos;
        if (isThere && IsDoorOpen)
        {
            Complete();
            return true;
        }

        if (isThere)
        {
            level.Announce("Locked");
        }

        return false;
    }

    protected virtual void Complete()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        StartRoutine(CoComplete());
    }

    private OneStrokeMoveGem? GetItem(Cell cell, OneStrokeMoveGem.Type type) => items.Find(item => item.type == type && item.pos == cell);

    private IEnumerator CoMove(OneStrokeMoveFloor target)
    {
        IsActive = false;
        level.PlaySEInList("Walk");
        level.Announce("Step");
        player.Face(target.pos.X - player.pos.X);
        targetFloors.ForEach(floor => floor.Select(floor == target));
        if (GetEnemy(target.pos) is { IsDead: false } enemy && player.HasSword)
        {
            player.Attack();
            level.PlaySEInList("Attack");
            level.Announce("Struck");
            yield return 0.2f;
            enemy.Dead();
            yield return 0.3f;
            player.EndAttack();
            if (IsAttackAndStop)
            {
                SetTurn();
                yield break;
            }
        }

        GetFloor(player.pos)?.Dead();
        player.StartMove();
        (Vector3 from, Vector3 to) = (GridToPoint(player.pos), GridToPoint(target.pos));
        yield return GameController.Instance.CoTimeAction(0.25f, t => player.Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1)));
        player.EndMove();
        player.pos = target.pos;
        if (GetGem(player.pos) is { IsDead: false } gem)
        {
            SoundManager.Instance.PlaySE("Solved");
            gem.Dead();
            level.Announce("Gem");
            CheckDoorOpen();
        }
        else if (GetSword(player.pos) is { IsDead: false } sword)
        {
            if (!player.HasSword)
            {
                level.PlaySEInList("Sword");
                player.SetSword();
                level.Announce("Armed");
            }

            sword.Dead();
        }
        else if (GetEnemy(player.pos) is { IsDead: false })
        {
            level.PlaySEInList("Dead");
            level.Announce("Beaten");
            player.Dead(1);
            yield return 1f;
            level.FailAndReloadLevel();
            yield break;
        }

        if (!CheckComplete())
        {
            SetTurn();
        }
    }

    private IEnumerator CoComplete()
    {
        OneStrokeMoveFloor? floor = GetFloor(player.pos);
        floor?.Select(false);
        yield return 0.2f;
        floor?.Dead();
        level.PlaySEInList("Walk");
        player.shadow.Active = false;
        player.StartMove();
        Vector3 door = doorDead.Transform.Position + (Vector3.UnitY * tileSize.Y / 4);
        yield return GameController.Instance.CoMove(player.Transform, door, 0.5f);
        player.EndMove();
        player.Dead(1);
        yield return 1f;
        level.CompleteAfter("Solved");
    }
}
