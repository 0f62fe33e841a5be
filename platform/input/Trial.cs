namespace Platform.Input;

/// <summary>Something that is asked of a run beyond perfect fingers. It is passed if one of its attempts ends well.</summary>
public sealed record Trial(string Name, IReadOnlyList<Playthrough> Attempts)
{
    private const int SloppySeeds = 5;

    /// <summary>Whether it must be shown that a person can do what the run does. Runs that lose or stay open need no trial.</summary>
    public static bool AppliesTo(Playthrough run) => run.Expected is not (Outcome.Open or Outcome.Lost);

    /// <summary>Through mouse and keys, without mistakes.</summary>
    public static Trial Mouse(Playthrough run) =>
        In("mouse", run, [new Manner { IsMouse = true }, new Manner { IsMouse = true, PrefersCtrl = true }]);

    /// <summary>Through mouse and keys, off the mark and late. He has several attempts, since a bow may miss.</summary>
    public static Trial Sloppy(Playthrough run) => In("sloppy", run, Enumerable.Range(1, SloppySeeds).Select(seed =>
        new Manner { IsMouse = true, PrefersCtrl = seed % 2 == 0, SloppySeed = seed }));

    /// <summary>Everything is tapped after the last move. The scene must end all the same, or when the run or its end is played again.</summary>
    public static Trial Fidgeting(Playthrough run) => In("fidget", run, new[] { run.Moves.Count, 1, 2, 3 }
        .Where(moves => moves <= run.Moves.Count).Distinct().Select(moves => new Manner { FidgetRepeats = moves }));

    private static Trial In(string name, Playthrough run, IEnumerable<Manner> manners) => new(name, [.. manners.Select(manner => run with { Manner = manner })]);
}
