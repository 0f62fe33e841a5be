using Platform.Resources;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Makes the stages of the colour sort: it shuffles the layers, and swaps pairs of them until the board is as long and as hard as
/// <see cref="ColorSortGoal"/> asks.</summary>
internal sealed class ColorSortStageMaker : StageMaker
{
    private const int MaxSwaps = 20_000;

    /// <summary>The first stages, each tube from the bottom up.</summary>
    private static readonly Dictionary<int, string> Lessons = new()
    {
        [1] = "AABB BBAA - -", // a colour goes into an empty tube, or onto itself
        [2] = "ABBB CAAA BCCC - -", // layers of one colour go together
        [3] = "ABAB BABA - -", // each colour gathers in a tube of its own
        [4] = "ABCC BCAA CABB - -", // three colours and two empty tubes: one must be emptied
        [25] = "ABCA BCAB CCBA -", // with one empty tube, the first pour decides
    };

    public override Common.BonusGame Game => Common.BonusGame.WaterSort;

    public override string Folder => "game/bonus/colour_sort/stages";

    /// <summary>Reads tubes such as "AAB BBA -".</summary>
    public static TubeState Parse(string tubes) => new()
    {
        tubes = [.. tubes.Split(' ').Select(tube => new TubeData
        {
            colors = [.. tube.PadRight(TubeData.NumColor, '-').Select(layer => layer == '-' ? TubeData.Empty : layer - 'A')],
        })],
    };

    public override MadeStage Make(Content content, int stage)
    {
        ColorGameSolver solver = new();
        ColorSortGameStageData data = !Lessons.TryGetValue(stage, out string? lesson) ? Search(ColorSortGoal.Of(stage), new RandomEx(stage))
            : solver.Solve(Parse(lesson), isCheckOnly: false) ? solver.CreateStageData()
            : throw new FormatException("its lesson has no solution");
        double share = ColorSortSearch.WinShare(data.StartState, 4000, new RandomEx(-stage));
        string aim = lesson is null ? $"aim {ColorSortGoal.Of(stage).WinShare:0.0}" : "lesson";
        return new MadeStage(
            $"{data.TubeCount - data.NumEmptyTube,2} colours, {data.NumEmptyTube} empty, {data.Step - 1,2} pours, won {share,5:0.0}% ({aim})",
            ShapeOf(data.StartState), ($"colorSortLevel{stage}.json", StageFile.ToJson(data)));
    }

    public override IEnumerable<string> Moves(Content content, int stage)
    {
        ColorSortGameStageData data = BonusColorSortGame.ReadStage(content, stage, read => read.IsSound(int.MaxValue));
        return Enumerable.Range(0, data.Step - 1).Select(data.PourAfter).Select(pour => $"drag Stand{pour.From + 1}/Tube to Stand{pour.To + 1}/Tube");
    }

    private static ColorSortGameStageData Search(ColorSortGoal goal, RandomEx random)
    {
        TubeState best = new() { tubes = [.. Enumerable.Range(0, goal.Colors + goal.EmptyTubes).Select(_ => new TubeData())] };
        void Swap(TubeState state) => state.tubes[random.Range(0, goal.Colors)].SwapColorRandom(state.tubes[random.Range(0, goal.Colors)], random);
        for (int color = 0; color < goal.Colors; color++)
        {
            best.tubes[color].FillColor(color);
        }

        for (int i = 0; i < 20 * goal.Colors; i++)
        {
            Swap(best);
        }

        // What is allowed grows with every failure, so that the search leaves a board that no swap improves.
        double allowed = double.MaxValue;
        for (int swaps = 0; swaps < MaxSwaps; swaps++, allowed += 0.03)
        {
            TubeState board = best.Copy();
            Swap(board);
            ColorSortGameStageData? solution = ColorSortSearch.Shortest(board);
            double faults = solution is null ? 100 : FaultsOf(solution, goal, allowed, random);
            if (faults == 0)
            {
                return solution!;
            }

            (best, allowed) = faults <= allowed ? (board, faults) : (best, allowed);
        }

        throw new FormatException($"no board meets {goal}");
    }

    /// <summary>How far a board is from the goal. What is slow to measure is left out once it has more faults than are allowed.</summary>
    private static double FaultsOf(ColorSortGameStageData solution, ColorSortGoal goal, double allowed, RandomEx random)
    {
        (TubeState start, int pours) = (solution.StartState, solution.Step - 1);
        int nearlySorted = start.tubes.Count(tube => tube.colors[1] >= 0 && tube.colors[1] == tube.colors[2]
            && (tube.colors[0] == tube.colors[1] || tube.colors[3] == tube.colors[1]));
        double faults = (0.3 * Math.Abs(pours - goal.Pours)) + nearlySorted;
        if (faults > allowed)
        {
            return faults;
        }

        double Miss(int games) => goal.Miss(ColorSortSearch.WinShare(start, games, random));
        faults += Miss(150) is var roughly && roughly < 0.4 && faults == 0 ? Miss(2000) : roughly;
        bool HasIdleTube() => ColorSortSearch.Shortest(new TubeState { tubes = start.tubes[..^1] })?.Step <= solution.Step;
        return faults == 0 && HasIdleTube() ? 0.3 : faults;
    }

    /// <summary>Names each colour by the heights at which it lies, so that neither the palette nor the order of the tubes counts.</summary>
    private static string ShapeOf(TubeState start)
    {
        ILookup<int, int> heights = start.tubes.SelectMany(tube => tube.colors.Index()).ToLookup(layer => layer.Item, layer => layer.Index);
        string Layer(TubeData tube, int color) => $"{Array.IndexOf(tube.colors, color)}:{string.Concat(heights[color].Order())}";
        return string.Join(' ', start.tubes.Select(tube => string.Join(',', tube.colors.Select(color => Layer(tube, color)))).Order(StringComparer.Ordinal));
    }
}
