/*
 * Turns a table row into a finished stage file, and a stored stage into the moves that play it.
 * Make takes a drawn board as it stands or lets Improve anneal a TacticsDraft until CountFaults
 * returns 0. The solver then supplies the solution, which has to be in the data before
 * NoteCallBack and the chain measure read it. Moves goes the other way and replays the stored
 * file.
 */
using System.Globalization;
using Platform.Resources;
using Platform.Scene;
using Quorvik.Engine;
using Tamsel;

namespace Studio;

/// <summary>Makes the tactics stages that TacticsStages.tsv describes. A draft is changed bit by bit until it has one solution, needs each
/// friend and each obstacle, and is as hard as its row says.</summary>
internal sealed class TacticsStageMaker : StageMaker
{
    private const int Attempts = 12;
    private const int ChangesPerAttempt = 3000;

    /// <summary>A change that adds this many faults is still kept about one time in three.</summary>
    private const double Patience = 0.35;

    public override Common.BonusGame Game => Common.BonusGame.Tactics;

    public override string Folder => "game/bonus/tactics/stages";

    public override MadeStage Make(Content content, int stage)
    {
        // Stages count from 1 and rows from 0, so stage 1 is the first row.
        TacticsRecipe recipe = content.Table(BonusTacticsStageMaster.TableName, TacticsRecipe.Read).ElementAt(stage - 1);
        TacticsGameStageData data = recipe.IsDrawn ? recipe.CreateDrawn() : Improve(recipe);
        // The search stops at ten, so "solutions 10" means ten or more. An improved stage has just
        // one, because CountFaults adds Log2 of the count; a drawn board may have several, and the
        // first is stored.
        List<List<TacticsGameState>> solutions = TacticsSolver.Solve(data, 10);
        data.solution = solutions.FirstOrDefault() ?? throw new FormatException("it has no solution");
        NoteCallBack(data);
        string difficulty = string.Create(CultureInfo.InvariantCulture, $"won {TacticsMeasure.WinShare(data, 2000, 0),5:0.0}%  solutions {solutions.Count}  "
            + $"chain {TacticsMeasure.Chain(data, data.solution)}  {Picture(data, false, false, false),-30} {recipe.Friends}");
        // The three low bits of 0 to 7 pick the flips, which gives all eight turned and mirrored
        // pictures. Keeping the smallest gives equal boards equal text: "1o .#" and its mirror "o1
        // #." both yield "#. o1".
        string shape = Enumerable.Range(0, 8).Select(way => Picture(data, (way & 1) > 0, (way & 2) > 0, (way & 4) > 0)).Min(StringComparer.Ordinal)!;
        return new MadeStage(difficulty, shape, ($"{Path.GetFileName(Common.TACTICSGAME_FILE_PATH)}{recipe.Id}.json", StageFile.ToJson(data)));
    }

    public override IEnumerable<string> Moves(Content content, int stage) =>
        TacticsGameStageData.Read(content, new BonusTacticsStageMaster(content).GetData(stage).id).Replay().Skip(1)
            .Select(step => step.players[step.LastMover])
            .SelectMany(move => new[] { "wait Board.IsAttacking=false", $"drag {move.type} to Board[{move.pos.X} {move.pos.Y}]" });

    private static TacticsGameStageData Improve(TacticsRecipe recipe)
    {
        // All attempts draw from this one generator, so each begins differently while the same
        // seed repeats the whole run.
        RandomEx random = new(recipe.Seed);
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            TacticsDraft draft = TacticsDraft.Begin(recipe, random);
            double faults = draft.CountFaults();
            for (int change = 0; change < ChangesPerAttempt && faults > 0; change++)
            {
                TacticsDraft next = draft.Vary(random);
                double nextFaults = next.IsCrowded ? double.PositiveInfinity : next.CountFaults();
                // Fewer faults make the exponential exceed 1, so the change is kept. Adding 0.35
                // gives Exp(-1), about 0.37, and adding 1.4 only 0.02. A crowded draft gives 0 and
                // is never kept.
                if (random.Range(0f, 1f) < Math.Exp((faults - nextFaults) / Patience))
                {
                    (draft, faults) = (next, nextFaults);
                }
            }

            // An exact comparison works because CountFaults clamps a small miss of the win share
            // to 0.
            if (faults == 0)
            {
                return draft.CreateStage();
            }
        }

        throw new FormatException("no stage fits its row; try another seed or ask for less");
    }

    /// <summary>In a file, Charlotte's attack is the type of the friend whom she calls back.</summary>
    private static void NoteCallBack(TacticsGameStageData data)
    {
        TacticsPlayerData? twice = data.solution.Skip(1).Select(step => step.players[step.LastMover]).GroupBy(move => move.type)
            .FirstOrDefault(moves => moves.Count() > 1)?.First();
        // The throw is reached only if there is a princess, so a stage without one passes even
        // when nobody strikes twice.
        foreach (TacticsPlayerData princess in data.solution.SelectMany(step => step.players).Concat(data.players).Where(player => player.IsPrincess))
        {
            princess.attack = (int?)twice?.type ?? throw new FormatException("Charlotte is not needed");
        }
    }

    /// <summary>The board as the table draws one, mirrored in any of three ways.</summary>
    private static string Picture(TacticsGameStageData data, bool flipsX, bool flipsY, bool swaps)
    {
        (TacticsRules rules, TacticsGameState start) = (data.CreateRules(), data.CreateStart());
        char Sign(Cell tile) => rules.ObstacleAt(tile) switch
        {
            TacticsObstacleData.Type.Hole => 'o',
            TacticsObstacleData.Type.Rock => '#',
            _ => start.HeartsAt(tile) is > 0 and var hearts ? (char)('0' + hearts) : '.',
        };
        return string.Join(' ', rules.Cells.OrderBy(tile => flipsY ? tile.Y : -tile.Y).ThenBy(tile => flipsX ? -tile.X : tile.X)
            .GroupBy(tile => swaps ? tile.X : tile.Y).Select(row => string.Concat(row.Select(Sign))));
    }
}
