namespace Tamsel;

/// <summary>A number battle: the hero hops to a neighbouring floor, and the one he leaves crumbles. Of him and an enemy the larger number wins and
/// takes the other. He must reach <see cref="goalPos"/>, and fails when he is beaten or has no floor left to hop to.
/// <para>Below its object a scene holds a board of <see cref="MathBattleFloor"/>s, and a board of <see cref="MathBattleUnit"/>s with one
/// <see cref="MathBattlePlayer"/>. He leaves by the cell above the goal. Level 265 shows all of it.</para>
/// <para>It announces (<see cref="PuzzleShow"/>) "Hop", "TooFar", "Gain", "Beaten", "Solved", and "Failed" or "Stuck".</para></summary>
public sealed class MathBattleController : GameBoard
{
    /// <summary>A number reaches its new value in about so many frames.</summary>
    private const int CountFrames = 30;
    private static readonly Cell[] Ways = [new(-1, 0), new(0, -1), new(0, 1), new(1, 0)];

    public Cell goalPos;

    private readonly List<MathBattleFloor> targetFloors = [];

    public enum State
    {
        Idle,
        Action,
        Failed,
        Complete,
    }

    public State state { get; private set; }

    public List<MathBattleFloor> floors { get; private set; } = [];

    public List<MathBattleUnit> units { get; private set; } = [];

    public MathBattlePlayer player { get; private set; } = null!;

    protected override string? Mistake => Object.GetBelow<MathBattlePlayer>() is null ? "a number battle needs a MathBattlePlayer below it" : null;

    public MathBattleFloor? GetFloor(Cell cell) => floors.Find(floor => floor.pos == cell);

    public MathBattleUnit? GetUnit(Cell cell) => units.Find(unit => unit.type != MathBattleUnit.Type.Player && !unit.IsDead && unit.pos == cell);

    /// <summary>Called at the end of every hop.</summary>
    public void StartAction()
    {
        if (state == State.Complete)
        {
            player.Dead();
            level.CompleteAfter("Solved");
        }
        else if (GetUnit(player.pos) is { } unit)
        {
            StartRoutine(unit.type switch
            {
                MathBattleUnit.Type.Enemy => CoBattle(unit),
                MathBattleUnit.Type.Multiple => CoMultiple(unit),
                _ => CoDamage(unit),
            });
        }
        else
        {
            SetIdle();
        }
    }

    protected override void StartStep()
    {
        (floors, units) = (Object.GetAllBelow<MathBattleFloor>(), Object.GetAllBelow<MathBattleUnit>());
        units.ForEach(unit => unit.Init(this));
        player = units.OfType<MathBattlePlayer>().First();
        SetIdle();
    }

    protected override void TouchDown(Vector2 touchPt)
    {
        Cell cell = PointToGrid(touchPt);
        if (state != State.Idle || cell == OffBoard)
        {
            return;
        }

        if (!targetFloors.Exists(floor => floor.pos == cell))
        {
            level.Announce("TooFar");
            return;
        }

        GetFloor(player.pos)?.SetDisactive();
        player.Move(cell);
        targetFloors.ForEach(floor => floor.ShowHighlight(false));
        state = State.Action;
        level.Announce("Hop");
    }

    private static int StepFor(int amount) => (amount / CountFrames) + 1;

    private void SetIdle()
    {
        if (player.pos == goalPos)
        {
            Complete();
            return;
        }

        state = State.Idle;
        targetFloors.Clear();
        targetFloors.AddRange(Ways.Select(way => GetFloor(player.pos + way)).OfType<MathBattleFloor>().Where(floor => floor.IsActive));
        targetFloors.ForEach(floor => floor.ShowHighlight(true));
        if (targetFloors.Count == 0)
        {
            Failed("Stuck");
        }
    }

    private void Complete()
    {
        state = State.Complete;
        level.SetInputState(false);
        player.Move(goalPos + new Cell(0, 1));
    }

    private void Failed(string answer)
    {
        state = State.Failed;
        level.FailAfter(answer);
    }

    /// <summary>The winner drains the loser. Equal numbers drain each other, and that beats the hero.</summary>
    private IEnumerator CoBattle(MathBattleUnit enemy)
    {
        int result = player.val.CompareTo(enemy.val);
        int step = StepFor(Math.Min(player.val, enemy.val));
        level.PlaySEInList(result > 0 ? "Win" : "Lose");
        level.Announce(result > 0 ? "Gain" : "Beaten");
        player.Act(result > 0 ? "Wins" : "Loses");
        enemy.Act(result > 0 ? "Loses" : "Wins");
        while (player.val > 0 && enemy.val > 0)
        {
            int share = Math.Min(step, Math.Min(player.val, enemy.val));
            player.UpdateVal(player.val + (result > 0 ? share : -share));
            enemy.UpdateVal(enemy.val + (result < 0 ? share : -share));
            yield return null;
        }

        (player.val > 0 ? enemy : player).Dead();
        yield return MathBattleUnit.FadeTime;
        if (player.IsDead)
        {
            Failed("Failed");
        }
        else
        {
            SetIdle();
        }
    }

    private IEnumerator CoMultiple(MathBattleUnit unit)
    {
        unit.Dead();
        int target = player.val * unit.val;
        level.PlaySEInList("LevelUp");
        player.Act("Grows");
        while (player.val < target)
        {
            player.UpdateVal(Math.Min(target, player.val + StepFor(target)));
            yield return null;
        }

        player.UpdateVal(target);
        SetIdle();
    }

    /// <summary>A bomb takes its number off each enemy beside it.</summary>
    private IEnumerator CoDamage(MathBattleUnit bomb)
    {
        List<MathBattleUnit> enemies = [.. Ways.Select(way => GetUnit(bomb.pos + way)).OfType<MathBattleUnit>()
            .Where(unit => unit.type == MathBattleUnit.Type.Enemy)];
        bomb.Dead();
        level.PlaySEInList("SmallBomb");
        int step = StepFor(bomb.val);
        for (int remaining = bomb.val; remaining > 0 && enemies.Count > 0; remaining -= step)
        {
            enemies.ForEach(enemy => enemy.UpdateVal(enemy.val - Math.Min(remaining, step)));
            yield return null;
        }

        enemies.FindAll(enemy => enemy.val <= 0).ForEach(enemy => enemy.Dead());
        yield return null;
        SetIdle();
    }
}
