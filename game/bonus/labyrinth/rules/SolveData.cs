namespace Corvane;

/// <summary>The file of a stage's solution.</summary>
public sealed class SolveData
{
    public int id;

    /// <summary>The first one stands for the start.</summary>
    public List<SolveTurnData> turns = [];

    /// <summary>The arrows and warps that crumble in a move, beside the cell on which it began.</summary>
    public List<SolveDeadCellData> deadCells = [];

    /// <summary>Writes down positions that are one turn apart.</summary>
    public static SolveData Of(int id, IReadOnlyList<OneStrokeMazeHistory> positions)
    {
        SolveData data = new() { id = id };
        foreach ((int turn, OneStrokeMazeHistory after) in positions.Index())
        {
            (int walker, Cell pos, SolveTurnData.Act act, ulong dead) = Tell(positions[Math.Max(turn - 1, 0)], after);
            data.turns.Add(new SolveTurnData { turn = turn, id = walker, pos = pos, act = act });
            data.deadCells.AddRange(CellSet.All(dead).Select(cell => new SolveDeadCellData { turn = turn, pos = cell }));
        }

        return data;
    }

    /// <summary>The positions from the start to the win, as the rules make them.</summary>
    /// <exception cref="FormatException">The rules allow no such turn, or the turns do not win.</exception>
    public List<OneStrokeMazeHistory> Replay(OneStrokeMazeRules rules)
    {
        List<OneStrokeMazeHistory> positions = [rules.Start];
        foreach ((int t, SolveTurnData turn) in turns.Index().Skip(1))
        {
            OneStrokeMazeHistory before = positions[^1] with { SelectingPlayerId = turn.id };
            ulong dead = CellSet.Of(deadCells.Where(cell => cell.turn == t).Select(cell => cell.pos));
            List<OneStrokeMazeHistory> fitting = turn.act == SolveTurnData.Act.Selected
                ? [before]
                : [.. CellSet.All(rules.Targets(before)).Select(target => rules.Move(before, target))
                    .Where(after => !after.IsFailed && Tell(before, after) == (turn.id, turn.pos, turn.act, dead))];
            positions.Add(turn.id is 0 or 1 && before.Walker.IsOnBoard && fitting.Count > 0 ? fitting[0] : throw new FormatException($"turn {t} cannot be made"));
        }

        return positions[^1].IsComplete ? positions : throw new FormatException("it does not win");
    }

    private static (int Walker, Cell Pos, SolveTurnData.Act Act, ulong Dead) Tell(OneStrokeMazeHistory before, OneStrokeMazeHistory after)
    {
        if (after with { SelectingPlayerId = before.SelectingPlayerId } == before)
        {
            return (after.SelectingPlayerId, after.Walker.Pos, SolveTurnData.Act.Selected, 0);
        }

        int id = before.SelectingPlayerId;
        (OneStrokeMazeHistoryPlayerNode was, OneStrokeMazeHistoryPlayerNode now) = (before[id], after[id]);
        if (now.Pos != was.Pos || after.Crumbled != before.Crumbled)
        {
            return (id, now.Pos, SolveTurnData.Act.Move, (after.Crumbled ^ before.Crumbled) & ~CellSet.Of(was.Pos));
        }

        ulong opened = after.Open ^ before.Open;
        ulong changed = opened | (after.Gone ^ before.Gone) | (after.HitOnce ^ before.HitOnce) | (after.HitTwice ^ before.HitTwice);
        return (id, CellSet.First(changed), was.HasSword ? SolveTurnData.Act.Attack : opened != 0 ? SolveTurnData.Act.OpenDoor : SolveTurnData.Act.OpenTreasure, 0);
    }
}

public sealed class SolveTurnData
{
    public int turn;

    /// <summary>Who acts.</summary>
    public int id;

    /// <summary>Where a move ends, or what is struck or opened.</summary>
    public Cell pos;
    public Act act;

    public enum Act
    {
        Move,
        Attack,
        OpenDoor,
        Selected,
        OpenTreasure,
    }
}

public sealed class SolveDeadCellData
{
    public int turn;
    public Cell pos;
}
