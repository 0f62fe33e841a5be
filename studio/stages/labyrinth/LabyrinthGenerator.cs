/*
 * Searches at random for a board that fits a plan. Make scatters a board, then changes it step by
 * step, and Faults scores each one with LabyrinthSolver until the score is 0 or the start is used
 * up. Scatter and Change hand out only boards that IsTidy accepts, so Faults judges nothing but
 * the play. All draws come from the one seeded Chance, so adding, dropping or reordering a draw
 * changes the boards that the plans lead to.
 */
using System.Numerics;
using Corvane;
using Platform.Scene;
using static Studio.LabyrinthSketch;
using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Studio;

/// <summary>Makes a labyrinth by improving a random one: it changes one thing at a time, and keeps what has fewer faults, or by luck a few
/// more. Its holes come in mirrored or half-turned pairs.</summary>
internal sealed class LabyrinthGenerator(LabyrinthPlan.Generated plan, int seed)
{
    private const int Starts = 60;
    private const int ChangesPerStart = 4000;

    /// <summary>A change that brings so many more faults is kept one time in three.</summary>
    private const double Leniency = 0.3;

    /// <summary>
    /// Far above the usual faults, so that a solvable board is preferred. With six things used up
    /// an unsolvable one still scores 18.2.
    /// </summary>
    private const double Unsolvable = 20;
    private const double IdleFault = 0.7;

    private readonly Chance chance = new(seed);
    private readonly int cells = plan.Columns * plan.Rows;

    /// <summary>A locked goal asks for no gems, so only holes can narrow its ways.</summary>
    private readonly bool hasGems = plan.Things.Contains('G');
    /// <summary>
    /// Drawn once per start. TwinOf depends on it, so a change in between would break up the pairs
    /// of holes.
    /// </summary>
    private bool isMirrored;

    /// <summary>
    /// Rounded down: 25 cells need at least 4 holes, and may have 7 with gems or 9 without.
    /// </summary>
    private int MinHoles => cells * 16 / 100;

    private int MaxHoles => cells * (hasGems ? 30 : 36) / 100;

    /// <exception cref="FormatException">No board without faults was found.</exception>
    public LabyrinthSketch Make()
    {
        for (int start = 0; start < Starts; start++)
        {
            isMirrored = chance.Range(0, 5) < 3;
            char[] board = Scatter();
            double faults = Faults(board, double.MaxValue);
            for (int change = 0; change < ChangesPerStart && faults > 0; change++)
            {
                char[] changed = Change(board);
                // The limit is drawn before the scoring, so that Faults can stop once it is
                // passed. A draw of 0.37 allows 0.3 more faults, one of 1 none; the lower end of
                // the range keeps the logarithm finite.
                double bearable = faults - (Leniency * Math.Log(chance.Range(1e-6f, 1)));
                if (Faults(changed, bearable) is var found && found <= bearable)
                {
                    (board, faults) = (changed, found);
                }
            }

            // An exact comparison works, as each part of the score is cut off at 0.
            if (faults == 0)
            {
                return Sketch(board);
            }
        }

        throw new FormatException("no board fits its plan");
    }

    /// <summary>Empty slabs with one neighbour: they fool nobody, and only fray the outline.</summary>
    private static int BlindAlleys(OneStrokeMazeRules rules) =>
        CellSet.All(rules.Floor & rules.All(Type.None)).Count(pos => BitOperations.PopCount(CellSet.Around(CellSet.Of(pos)) & rules.Floor) < 2);

    private LabyrinthSketch Sketch(char[] board) => new(string.Join(' ', board.Chunk(plan.Columns).Select(row => new string(row))));

    /// <summary>
    /// With five columns, cell 6 has its twin at 8 when mirrored; on 25 cells the half turn gives
    /// 18. The twin of a twin is the cell itself, and a cell on the axis is its own.
    /// </summary>
    private int TwinOf(int cell) => isMirrored ? cell + plan.Columns - 1 - (2 * (cell % plan.Columns)) : cells - 1 - cell;

    private char[] Scatter()
    {
        while (true)
        {
            char[] board = [.. Enumerable.Repeat(Slab, cells)];
            // Holes come in twos, so the count may end one above the number drawn. That number is
            // below MaxHoles, so the limit still holds.
            for (int holes = chance.Range(MinHoles, MaxHoles); board.Count(letter => letter == Hole) < holes;)
            {
                int cell = chance.Range(0, cells);
                board[cell] = board[TwinOf(cell)] = Hole;
            }

            List<int> free = [.. Enumerable.Range(0, cells).Where(cell => board[cell] == Slab).OrderBy(_ => chance.Value)];
            foreach ((int cell, char thing) in free.Zip(plan.Things))
            {
                board[cell] = Arrows.Contains(thing) ? Arrows[chance.Range(0, 4)] : thing;
            }

            // Zip drops things without a word when the slabs run out, hence the count.
            if (free.Count >= plan.Things.Length && IsTidy(board))
            {
                return board;
            }
        }
    }

    private char[] Change(char[] board)
    {
        while (true)
        {
            char[] changed = [.. board];
            (int cell, int other, int kind) = (chance.Range(0, cells), chance.Range(0, cells), chance.Range(0, 10));
            (char letter, int twin) = (board[cell], TwinOf(cell));
            // A kind that does not suit its cell falls through to the next branch, so kinds 0 to 4
            // on a hole may fill it. Holes are never swapped, as that would part them from their
            // twins.
            if (kind < 5 && letter != Hole && board[other] != Hole)
            {
                (changed[cell], changed[other]) = (board[other], letter);
            }
            else if (kind < 8 && letter is Hole or Slab && board[twin] == letter)
            {
                // Both twins must hold the same letter, or a thing on one of them would be wiped
                // out.
                changed[cell] = changed[twin] = letter == Hole ? Slab : Hole;
            }
            else if (hasGems && letter is Slab or 'g' or 'h')
            {
                changed[cell] = letter != Slab ? Slab : plan.Things.Contains('H') && other % 2 == 0 ? 'h' : 'g';
            }
            else if (Arrows.Contains(letter))
            {
                changed[cell] = Arrows[other % 4];
            }

            if (!changed.SequenceEqual(board) && IsTidy(changed))
            {
                return changed;
            }
        }
    }

    /// <summary>The floor is in one piece and fills its frame, no iron touches iron, and arrows aim at plain floor or gems.</summary>
    private bool IsTidy(char[] board)
    {
        int holes = board.Count(letter => letter == Hole);
        if (holes < MinHoles || holes > MaxHoles || board.Count(letter => letter is 'g' or 'h') > 2 + (cells / 9))
        {
            return false;
        }

        OneStrokeMazeRules rules = Sketch(board).ToRules();
        List<Cell> floor = [.. CellSet.All(rules.Floor)];
        ulong plain = rules.Floor & (rules.All(Type.None) | rules.All(Type.Gem));
        // Only the left edge is checked, because the paired holes make the right one match.
        // Partner warps must be more than two steps apart.
        return LabyrinthSolver.Reach(rules, rules.Start.King.Footprint, rules.Floor) == rules.Floor
            && floor.Exists(pos => pos.X == 0) && floor[0].Y == 0 && floor[^1].Y == plan.Rows - 1
            && (CellSet.Around(rules.Fixed) & rules.Fixed) == 0
            && CellSet.All(rules.All(Type.Warp)).All(warp => (CellSet.Around(CellSet.Around(CellSet.Of(warp)) | CellSet.Of(warp)) & rules.PartnerOf(warp)) == 0)
            && CellSet.All(rules.All(Type.OneWay)).All(arrow => plain.Has(arrow + OneStrokeMazeRules.WayOf(rules[arrow].typeId)));
    }

    /// <summary>0 for a board that fits the plan. The costly counts are left out as soon as there are more faults than are bearable.</summary>
    private double Faults(char[] board, double bearable)
    {
        OneStrokeMazeRules rules = Sketch(board).ToRules();
        LabyrinthSolver solver = new(rules);
        if (solver.IsTooWide || solver.Solutions == 0)
        {
            // The further a way gets, the lower the score, which leads the changes towards a
            // solvable board.
            return solver.IsTooWide ? Unsolvable + 1 : Unsolvable - (0.3 * Math.Min(solver.Furthest, plan.Things.Length));
        }

        bool isPair = rules.Start.Pepe.IsOnBoard;
        // Two solutions are free with a pair or iron, else one; each doubling costs 1. Bits of 7.5
        // for a plan of 6 cost 0.5.
        double faults = Math.Max(0, Math.Log2(solver.Solutions / (isPair || rules.Fixed != 0 ? 2.0 : 1)))
            + (0.5 * Math.Max(0, Math.Abs(solver.Bits - plan.Bits) - 0.5))
            + (0.4 * Math.Max(0, BlindAlleys(rules) - 1));
        // The added 4 keeps a score without the costly counts from looking better than a full one.
        if (faults > bearable || solver.Solutions > 16)
        {
            return faults + 4;
        }

        ulong walked = solver.Shortest()[^1].Crumbled | rules.Fixed | rules.All(Type.Goal) | rules.All(Type.GoalLocked);
        // Floor that the shortest solution leaves unused costs 0.1 for each percent above the
        // allowance: 6 of 20 cells with gems are 30%, which costs 1.
        faults += 0.1 * Math.Max(0, (100.0 * BitOperations.PopCount(rules.Floor & ~walked) / BitOperations.PopCount(rules.Floor)) - (hasGems ? 20 : 30));
        faults += !isPair && plan.Bits >= 3 && solver.GreedyChance(rules.Start) > 0.1 ? 0.5 : 0;
        for (int cell = 0; cell < cells && faults <= bearable; cell++)
        {
            faults += IsIdle(board, cell, solver.Solutions) ? IdleFault : 0;
        }

        if (faults <= bearable && hasGems && rules.All(Type.Enemy) != 0)
        {
            // Enemies are judged together here, not in IsIdle: with gems in their place and no
            // swords, keys or chests, there must be more solutions.
            char[] peaceful = [.. board.Select(letter => TypeOf(letter) switch { Type.Enemy => 'g', Type.Sword or Type.Key or Type.Treasure => Slab, _ => letter })];
            faults += SolutionsOf(peaceful) > solver.Solutions ? 0 : IdleFault;
        }

        return faults;
    }

    /// <summary>Without a hindrance there must be more solutions, and without a help none.</summary>
    private bool IsIdle(char[] board, int cell, int solutions)
    {
        char letter = board[cell];
        bool isDecoy = letter == 'j' && !board.Contains('C');
        // A key without its chest only misleads, so it counts as a hindrance although keys
        // otherwise help.
        bool hinders = isDecoy || TypeOf(letter) is Type.Gem or Type.OneWay or Type.Trap;
        bool helps = letter == Iron || TypeOf(letter) is Type.Sword or Type.Key or Type.Warp or Type.Switch or Type.Goal;
        if (!hinders && !helps)
        {
            return false;
        }

        char[] without = [.. board];
        without[cell] = TypeOf(letter) is Type.Trap or Type.Switch ? Iron : Slab;
        // The last gem of its colour is spared if there is no enemy either.
        bool isOnlyGem = TypeOf(letter) == Type.Gem && !without.Contains(letter) && !without.Any(other => TypeOf(other) == Type.Enemy);
        // Faults lets at most 16 solutions through to here, so the solver's cap of 64 does not
        // blur the comparison.
        return !isOnlyGem && (hinders ? SolutionsOf(without) <= solutions : SolutionsOf(without) > 0);
    }

    private int SolutionsOf(char[] board) => new LabyrinthSolver(Sketch(board).ToRules()).Solutions;
}
