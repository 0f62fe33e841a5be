/*
 * Turns the names given on the command line into a list of stages, has each stage's maker build it
 * in parallel, then writes the changed files and prints one line per stage. The parallel part only
 * makes stages, each with its own list of mistakes. Files, output, the shared mistakes and the
 * table of shapes are touched by the one loop that takes the results in order.
 */
using System.Collections.Concurrent;
using Platform.Resources;
using Tamsel;

namespace Studio;

/// <summary>Makes the stages of bonus games again from their seeds, and tells how hard each one is.</summary>
internal static class Stages
{
    public static void Remake(Content content, Arguments arguments, Mistakes mistakes)
    {
        // The list is built at once, so a name that yields no stage throws before anything is made
        // or written.
        List<BonusStage> stages = [.. arguments.Names.SelectMany(name => BonusStage.Named(name) is [_, ..] named
            ? named
            : throw new FormatException($"the bonus games are {string.Join(", ", Enum.GetNames<Common.BonusGame>())}, not {name}")).Distinct()];
        Remake(content, stages, StageMaker.Of, Console.Out, mistakes);
    }

    /// <summary>They are made on all processors, and written and told in order as they come.</summary>
    public static void Remake(Content content, List<BonusStage> stages, Func<Common.BonusGame, StageMaker> makerOf, TextWriter output, Mistakes mistakes)
    {
        // AsOrdered keeps result i in step with stages[i], on which the loop below relies.
        ParallelQuery<(MadeStage? Made, Mistakes Own)> results = Partitioner.Create(stages, EnumerablePartitionerOptions.NoBuffering)
            .AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(stage =>
            {
                (MadeStage? made, Mistakes own) = (null, new Mistakes());
                own.Try(() => made = makerOf(stage.Game).Make(content, stage.Number), $"{stage}");
                return (made, own);
            });
        Dictionary<(Common.BonusGame, string), BonusStage> shapes = [];
        foreach ((int i, (MadeStage? made, Mistakes own)) in results.AsEnumerable().Index())
        {
            BonusStage stage = stages[i];
            own.All.ToList().ForEach(mistakes.Add);
            string state = made is null ? "FAILS" : Write(makerOf(stage.Game).Folder, made);
            output.WriteLine($"{i + 1,3}/{stages.Count} {stage,-13} {state,-8}{made?.Difficulty}");
            // The first stage with a shape keeps the entry; a later one of the same game is
            // reported, though its files are already written.
            if (made is not null && !shapes.TryAdd((stage.Game, made.Shape), stage))
            {
                mistakes.Add($"{stage} is like {shapes[(stage.Game, made.Shape)]}");
            }
        }
    }

    /// <summary>Writes the files that have changed, and says in a word what has happened.</summary>
    private static string Write(string folder, MadeStage made)
    {
        // Compared before writing, as a lazy query would look again afterwards when counted.
        List<(string Path, string Text)> changed = [.. made.Files.Select(file => (Path: Path.Combine(folder, file.Name), file.Text))
            .Where(file => !File.Exists(file.Path) || File.ReadAllText(file.Path) != file.Text)];
        changed.ForEach(file => StageFile.Write(file.Path, file.Text));
        // No files also means none changed, so that case comes first.
        return made.Files.Length == 0 ? "by hand" : changed.Count == 0 ? "same" : "written";
    }
}
