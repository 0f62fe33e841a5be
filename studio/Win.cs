/*
 * Plays recorded runs of scenes in parallel and prints the results. Play reads the runs, Deal
 * repeats them for several seeds, and TrialsOf lists the ways in which each is played; Attempt
 * then plays one trial and returns its Film. The films are gathered by trial, and printing begins
 * when all are done, so the output keeps the order of the runs. The first trial of a run gives its
 * result, its way and its pictures.
 */
using System.Collections.Concurrent;
using Platform.Input;
using Platform.Resources;
using Tamsel;

namespace Studio;

/// <summary>Plays the play-throughs of scenes, all at once, and says what comes out and when.</summary>
internal static class Win
{
    public static void Play(Content content, Arguments arguments, Mistakes mistakes)
    {
        IEnumerable<string> names = arguments.Names.Count > 0 ? arguments.Expand(content, ".play") : content.Names(".play");
        Playthrough[] runs = [.. names.SelectMany(name => Read(content, name, mistakes))];
        bool isFilmed = arguments.Output is not null;
        // Films end up in the small cells of a sheet, so their content is scaled like it, before
        // the first world is made.
        content.PixelDensity *= isFilmed ? Sheet.Scale : 1;
        // With three seeds, a run without its own seed becomes three, each with up to three
        // trials. Runs left without a trial are dropped here, which is why all[0] can be used
        // below.
        Trial[][] trials = [.. runs.SelectMany(run => Deal(run, arguments.Seeds)).Select(run => TrialsOf(run, arguments)).Where(all => all.Length > 0)];
        ConcurrentDictionary<Trial, Film> played = [];
        Parallel.ForEach(
            trials.SelectMany(all => all.Index()),
            new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, // or the pool adds worlds while others wait
            each => played[each.Item] = Attempt(content, each.Item, isFilmed && each.Index == 0, arguments.Traced));
        foreach (Trial[] all in trials)
        {
            Console.WriteLine(played[all[0]].Result + string.Concat(all.Where(trial => trial.Name != "")
                .Select(trial => $"  {trial.Name} {(played[trial].Mistake is null ? "ok" : "FAILS")}")));
            Console.Write(played[all[0]].Way);
            // One mistake for each run is enough: that of its first failing trial, with the option
            // that repeats it.
            if (all.FirstOrDefault(trial => played[trial].Mistake is not null) is { } failed)
            {
                mistakes.Add(played[failed].Mistake + (failed.Name == "" ? "" : $" (with --{failed.Name})"));
            }
        }

        Film[] films = Array.ConvertAll(trials, all => played[all[0]]);
        Console.WriteLine($"{trials.Length} play-throughs, {trials.Count(all => all.Any(trial => played[trial].Mistake is not null))} went wrong");
        if (films.Any(film => film.Pictures.Count > 0))
        {
            Sheet.Save(arguments.Output, [.. films.Select(film => film.Pictures)]);
        }
    }

    /// <summary>The run for each seed, unless it names the only one for which it holds.</summary>
    private static IEnumerable<Playthrough> Deal(Playthrough run, int seeds) => run.Seed is not null || seeds <= 1
        ? [run]
        : Enumerable.Range(1, seeds).Select(seed => run with { Seed = seed, Place = $"{run.Place} seed {seed}" });

    /// <summary>The ways in which a run is played. The first one is filmed.</summary>
    private static Trial[] TrialsOf(Playthrough run, Arguments arguments) => arguments switch
    {
        { IsMouse: true } => [Trial.Mouse(run)],
        { IsSloppy: true } => Trial.AppliesTo(run) ? [Trial.Sloppy(run)] : [],
        { IsFidgeting: true } => Trial.AppliesTo(run) ? [Trial.Fidgeting(run)] : [],
        _ => Trial.AppliesTo(run) ? [new Trial("", [run]), Trial.Sloppy(run), Trial.Fidgeting(run)] : [new Trial("", [run])],
    };

    /// <summary>The first attempt that ends well, or else the first of all.</summary>
    private static Film Attempt(Content content, Trial trial, bool isFilmed, string? traced)
    {
        // Kept in case no attempt ends well, so that the first failure is the one reported. A
        // trial needs at least one attempt, or there is no film to return.
        Film? first = null;
        foreach (Playthrough run in trial.Attempts)
        {
            Film film = new(run, isFilmed, traced);
            film.Play(content);
            first ??= film;
            if (film.Mistake is null)
            {
                return film;
            }
        }

        return first!;
    }

    private static List<Playthrough> Read(Content content, string name, Mistakes mistakes)
    {
        // For a bonus stage the winning run is made by StageMaker instead of being read from a
        // file.
        List<Playthrough> runs = BonusStage.Named(name) is [{ } stage] ? [StageMaker.WinningRun(content, stage)] : content.Playthroughs(name, mistakes);
        if (runs.Count == 0)
        {
            mistakes.Add($"there is no play-through in {name}.play" + Mistakes.Propose(name, content.Names(".play")));
        }

        return runs;
    }
}
