/*
 * Builds the lane-defence stages and turns their solutions into lines of a play-through. Make
 * takes a stage's waves from its recipe, has DefenseSearch solve them, rates them by their share
 * of wins, and returns a summary, a shape and the JSON with the solution in it. Moves reads that
 * stored solution back instead of searching, so a stage must be made and saved before it can be
 * played. SolveLevel and MovesFor search afresh.
 */
using Platform.Resources;
using Tamsel;

namespace Studio;

/// <summary>The stages of the lane defence: <see cref="DefenseRecipe"/> has their waves, and this solves and measures them.</summary>
internal sealed class DefenseStageMaker : StageMaker
{
    /// <summary>The kinds of move, to tell which a stage cannot be won without.</summary>
    private static readonly (string Name, Func<DefenseGameState, DefenseGameMove, bool> Is)[] Skills =
    [
        ("move", (state, move) => move.From >= 0 && state.GetPlayer(move.To) is null),
        ("merge", (state, move) => move.IsDrag && state.GetPlayer(move.To) is not null),
        ("charge", (_, move) => move == DefenseGameMove.Charge),
    ];

    public override Common.BonusGame Game => Common.BonusGame.Defense;

    public override string Folder => "game/bonus/defence/stages";

    /// <summary>Prints the moves that win a story level with a lane defence, or that find its star.</summary>
    public static void SolveLevel(Content content, Arguments arguments, Mistakes mistakes)
    {
        foreach (string name in arguments.Names)
        {
            DefenseGameController game = Stage.Open(content, name, arguments, mistakes)?.World.Find<DefenseGameController>()
                ?? throw new FormatException($"{name} has no lane defence");
            Console.WriteLine(string.Join("\n  ", MovesFor(game.StageData, arguments.IsStar).Prepend(arguments.IsStar ? "star" : "won")));
        }
    }

    /// <summary>The lines of a play-through that wins against these waves.</summary>
    public static IEnumerable<string> MovesFor(DefenseGameStageData stage, bool wantsStar) => Solve(stage, wantsStar).Moves.Select(LineOf);

    public override MadeStage Make(Content content, int stage)
    {
        DefenseGameStageData data = DefenseRecipe.All[stage - 1].Make();
        data.solution = Solve(data).finalStates;
        float share = DefenseGameDeckhand.WinShare(data);
        // The share is in percent, and the first bound that it reaches decides: 25 gives 3, 24.9
        // gives 4, and less than 10 gives 5.
        data.difficulty = share switch { >= 80 => 1, >= 50 => 2, >= 25 => 3, >= 10 => 4, _ => 5 };
        // A kind of move is needed if a search that may not use it finds nothing. As that search
        // drops positions, this is a strong sign and no proof. The searches run only when the
        // summary joins the names.
        IEnumerable<string> needs = Skills.Where(skill => (skill.Name != "charge" || data.isLaser)
            && !new DefenseSearch((state, move) => !skill.Is(state, move)).Solve(data)).Select(skill => skill.Name);
        string origin = data.createData.turn == 0 ? "drawn" : $"seed {data.createData.seed}";
        string plain = DefenseRecipe.PlainShare(data) is { } other ? $" ({other:0}% without specials)" : "";
        DefenseGameSolver solver = new();
        string tries = solver.Solve(data) ? $"{solver.closeList.Count} tries" : "not by trying";
        // The shape is the smaller of the waves' text and that of their mirror image, so mirrored
        // stages get the same one.
        return new MadeStage(
            $"{data.size.X}x{data.size.Y} {origin,-9} {data.enemies.Count,2} enemies {data.solution.Count - 1,2} moves, "
                + $"won {share,3:0}%{plain}, {tries}, needs: {string.Join(' ', needs)}",
            new[] { Shape(data, line => line), Shape(data, line => data.size.X - 1 - line) }.Min(StringComparer.Ordinal)!,
            ($"defenseGameLevel{new BonusDefenseLevelMaster(content).GetData(stage).id}.json", StageFile.ToJson(data)));
    }

    public override IEnumerable<string> Moves(Content content, int stage)
    {
        // Each pair of neighbouring positions gives one move, so five stored positions make four,
        // each with a wait before it.
        DefenseGameStageData data = new BonusDefenseLevelMaster(content).GetData(stage).ReadStage(content);
        return data.solution.Zip(data.solution.Skip(1), new DefenseGameRules(data).MoveBetween)
            .SelectMany(move => new[] { "wait Game.IsPlayingAction=false", LineOf(move) });
    }

    private static DefenseSearch Solve(DefenseGameStageData stage, bool wantsStar = false)
    {
        DefenseSearch search = new();
        return search.Solve(stage, wantsStar) ? search : throw new FormatException("no solution was found");
    }

    private static string LineOf(DefenseGameMove move) =>
        move.IsDrag ? $"drag Cannon{{line={move.From}}} to Slot{{line={move.To}}}" : move == DefenseGameMove.Add ? "tap Add" : "tap Charge";

    private static string Shape(DefenseGameStageData stage, Func<int, int> column) =>
        string.Join(' ', stage.enemies.Select(enemy => (enemy.turn, column(enemy.line), enemy.life)).Order());
}
