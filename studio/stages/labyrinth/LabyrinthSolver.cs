using System.Numerics;
using Corvane;
using Platform.Scene;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Studio;

/// <summary>Walks every way of a careful walker, who neither dies, nor cuts off a gem or the goal, nor leaves a gem in a blind alley. That
/// finds all solutions, and tells how often he wins when he chooses among his moves by chance.</summary>
internal sealed class LabyrinthSolver
{
    /// <summary>More solutions than these are not counted.</summary>
    public const int MaxSolutions = 64;

    private const int MaxPositions = 20000;

    private static readonly Result Lost = new(0, []);

    private readonly OneStrokeMazeRules rules;
    private readonly Dictionary<ulong, Result> known = [];
    private readonly ulong goals;
    private readonly Result start;

    public LabyrinthSolver(OneStrokeMazeRules rules)
    {
        this.rules = rules;
        goals = rules.All(Type.Goal) | rules.All(Type.GoalLocked);
        start = Search(rules.Start);
    }

    /// <summary>Whether the search was given up; its numbers then mean nothing.</summary>
    public bool IsTooWide => known.Count >= MaxPositions;

    /// <summary>Solutions differ when their trails differ, whoever has moved first.</summary>
    public int Solutions => start.Trails.Length;

    /// <summary>About the number of either-or choices that must be made right.</summary>
    public double Bits => Math.Log2(1 / start.Chance);

    /// <summary>The most things that were used up on one way: how near an unsolvable board is to a solution.</summary>
    public int Furthest { get; private set; }

    /// <summary>All that can be reached from some cells, also through warps.</summary>
    public static ulong Reach(OneStrokeMazeRules rules, ulong from, ulong floor, ulong ends = 0)
    {
        for (ulong before = 0; before != from;)
        {
            (before, from) = (from, Spread(rules, from, floor, ends));
        }

        return from;
    }

    /// <summary>The positions of a solution with the fewest turns, in which a change of walkers is one.</summary>
    public List<OneStrokeMazeHistory> Shortest()
    {
        Dictionary<OneStrokeMazeHistory, OneStrokeMazeHistory> cameFrom = new() { [rules.Start] = rules.Start };
        Queue<OneStrokeMazeHistory> open = new([rules.Start]);
        while (open.Peek() is { IsComplete: false })
        {
            OneStrokeMazeHistory state = open.Dequeue();
            OneStrokeMazeHistory other = state with { SelectingPlayerId = 1 - state.SelectingPlayerId };
            foreach (OneStrokeMazeHistory next in CarefulMoves(state).Concat(other.Walker.IsOnBoard ? [other] : []))
            {
                if (Search(next).Chance > 0 && cameFrom.TryAdd(next, state))
                {
                    open.Enqueue(next);
                }
            }
        }

        List<OneStrokeMazeHistory> way = [open.Peek()];
        while (way[0] != rules.Start)
        {
            way.Insert(0, cameFrom[way[0]]);
        }

        return way;
    }

    /// <summary>How often a careful walker wins alone who always heads for the nearest thing that he can use.</summary>
    public double GreedyChance(OneStrokeMazeHistory state)
    {
        if (Search(state).Chance == 0 || state.IsComplete)
        {
            return state.IsComplete ? 1 : 0;
        }

        OneStrokeMazeHistoryPlayerNode walker = state.Walker;
        ulong usable = walker.HasSword ? rules.All(Type.Enemy)
            : walker.HasKey ? rules.All(Type.Treasure, walker.KeyId) | rules.All(Type.GoalLocked, walker.KeyId)
            : rules.All(Type.Sword) | rules.All(Type.Key);
        ulong near = ((usable | rules.All(Type.Gem)) & ~state.Gone) | state.Loot | (goals & state.Open);
        List<Cell> careful = [.. CellSet.All(rules.Targets(state)).Where(target => IsHopeful(rules.Move(state, target)))];
        for (ulong before = 0; before != near && !careful.Exists(target => near.Has(target));)
        {
            (before, near) = (near, Spread(rules, near, rules.Floor & ~state.Crumbled & ~walker.Footprint, 0));
        }

        return (careful.FindAll(target => near.Has(target)) is [_, ..] best ? best : careful).Average(target => GreedyChance(rules.Move(state, target)));
    }

    private static ulong Spread(OneStrokeMazeRules rules, ulong from, ulong floor, ulong ends)
    {
        from |= CellSet.Around(from & ~ends) & floor;
        for (int pair = 0; pair < OneStrokeMazeRules.Colours; pair++)
        {
            ulong warps = rules.All(Type.Warp, pair) & floor;
            from |= (from & warps) != 0 ? warps : 0;
        }

        return from;
    }

    private static ulong Mix(ulong sum, ulong more)
    {
        sum = (sum ^ more) * 0x9E3779B97F4A7C15;
        sum = (sum ^ (sum >> 29)) * 0xBF58476D1CE4E5B9;
        return sum ^ (sum >> 32);
    }

    private static ulong KeyOf(in OneStrokeMazeHistoryPlayerNode walker) =>
        (ulong)((CellSet.IndexOf(walker.Pos) * 16) + (walker.IsGoaled ? 8 : 0) + (walker.HasSword ? 4 : 0) + (walker.HasKey ? 2 + walker.KeyId : 0));

    /// <summary>Leaves out who is selected and where they look.</summary>
    private static ulong KeyOf(in OneStrokeMazeHistory state) =>
        Mix(Mix(Mix(Mix(Mix(Mix(Mix(1, (KeyOf(state.King) << 16) | KeyOf(state.Pepe)), state.Crumbled), state.Gone), state.Loot), state.Open), state.HitOnce), state.HitTwice);

    private IEnumerable<OneStrokeMazeHistory> CarefulMoves(OneStrokeMazeHistory state) =>
        CellSet.All(rules.Targets(state)).Select(target => rules.Move(state, target)).Where(next => IsHopeful(next));

    private Result Search(OneStrokeMazeHistory state)
    {
        if (state.IsComplete)
        {
            return new Result(1, [0]);
        }

        ulong key = KeyOf(state);
        if (known.TryGetValue(key, out Result result) || IsTooWide)
        {
            return result.Trails is null ? Lost : result;
        }

        known[key] = Lost; // a walk in a circle on iron leads nowhere
        Furthest = Math.Max(Furthest, BitOperations.PopCount(state.Gone) + BitOperations.PopCount(state.HitOnce) + BitOperations.PopCount(state.HitTwice));
        (int moves, double chance, HashSet<ulong>? trails) = (0, 0, null);
        for (state.SelectingPlayerId = 0; state.SelectingPlayerId < 2; state.SelectingPlayerId++)
        {
            for (ulong targets = rules.Targets(state); targets != 0; targets &= targets - 1)
            {
                Cell target = CellSet.First(targets);
                OneStrokeMazeHistory next = rules.Move(state, target);
                if (!IsHopeful(next))
                {
                    continue;
                }

                Result rest = Search(next);
                (moves, chance) = (moves + 1, chance + rest.Chance);
                ulong step = Mix(Mix((ulong)state.SelectingPlayerId + 1, state.Walker.Footprint), CellSet.Of(target));
                for (int i = 0; i < rest.Trails.Length && (trails ??= []).Count < MaxSolutions; i++)
                {
                    trails.Add(rest.Trails[i] + step);
                }
            }
        }

        return known[key] = trails is null ? Lost : new Result(chance / moves, [.. trails]);
    }

    private bool IsHopeful(in OneStrokeMazeHistory state)
    {
        if (state.IsFailed)
        {
            return false;
        }

        ulong floor = rules.Floor & ~state.Crumbled;
        (ulong king, ulong pepe) = (Reach(rules, state.King.Footprint, floor, goals), Reach(rules, state.Pepe.Footprint, floor, goals));

        // A cell can be visited if it has a way in and another way out, or iron to step back on.
        (ulong left, ulong right, ulong below, ulong above) = (floor << 1, floor >> 1, floor << 8, floor >> 8);
        ulong passable = (left & right) | (below & above) | ((left | right) & (below | above)) | CellSet.Around(rules.Fixed);
        ulong hopeful = rules.All(Type.GoalLocked) | state.Open;
        for (int colour = 0; colour < OneStrokeMazeRules.Colours; colour++)
        {
            hopeful |= (rules.Owed(state, colour) & ~((king | pepe) & passable)) == 0 ? rules.All(Type.Goal, colour) : 0;
        }

        return (state.King.IsGoaled || (king & goals & hopeful) != 0) && (state.Pepe.IsGoaled || (pepe & goals & hopeful) != 0);
    }

    /// <param name="Chance">That the careful walker wins from here.</param>
    /// <param name="Trails">For each solution the sum of its steps' numbers, in which their order is lost.</param>
    private readonly record struct Result(double Chance, ulong[] Trails);
}
