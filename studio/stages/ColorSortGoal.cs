namespace Studio;

/// <summary>What a stage of the colour sort should be like.</summary>
/// <param name="Colors">Its full tubes.</param>
/// <param name="EmptyTubes">The others.</param>
/// <param name="Pours">The length of its shortest solution.</param>
/// <param name="WinShare">How many of 100 games the simple player of <see cref="ColorSortSearch"/> wins.</param>
internal sealed record ColorSortGoal(int Colors, int EmptyTubes, int Pours, double WinShare)
{
    /// <summary>So many stages climb from a breather to a peak.</summary>
    private const int Climb = 10;

    /// <summary>Each chapter with its easiest stage and its last peak.</summary>
    private static readonly (int First, int Last, ColorSortGoal Easiest, ColorSortGoal Peak)[] Chapters =
    [
        (6, 20, new(4, 2, 9, 100), new(5, 2, 17, 70)),
        (21, 50, new(6, 2, 16, 90), new(7, 2, 23, 35)),
        (51, 90, new(7, 2, 19, 60), new(8, 2, 27, 15)),
        (91, 140, new(8, 2, 23, 35), new(9, 2, 30, 5)),
        (141, 200, new(9, 2, 26, 20), new(10, 2, 33, 2)),
    ];

    public static ColorSortGoal Of(int stage)
    {
        switch (stage)
        {
            case <= 5:
                return new(3, 2, 9, 100);
            case 200:
                return new(10, 2, 35, 1);
            case >= 25 when stage % Climb == 5: // half way up each climb there is only one empty tube
                return Between(new(3, 1, 8, 60), new(7, 1, 23, 3), (stage - 25) / 170.0);
        }

        (int first, int last, ColorSortGoal easiest, ColorSortGoal peak) = Array.Find(Chapters, chapter => stage <= chapter.Last);
        int breather = Math.Max(first, stage - ((stage - 1) % Climb));
        ColorSortGoal goal = Between(easiest, peak, (0.65 * (stage - breather) / (Climb - 1)) + (0.35 * (breather - first) / (last - Climb + 1 - first)));
        return stage == breather ? goal with { WinShare = Math.Clamp(2.2 * Of(stage - 1).WinShare, goal.WinShare, Math.Max(goal.WinShare, 95)) } : goal;
    }

    /// <summary>How far a measured share is from the aim, by the logarithm of the odds; 0 if it is near enough.</summary>
    public double Miss(double share)
    {
        static double LogOdds(double percent) => Math.Log((percent + 0.5) / (103 - percent));
        return Math.Max(0, Math.Abs(LogOdds(share) - LogOdds(WinShare)) - 0.1);
    }

    private static ColorSortGoal Between(ColorSortGoal easy, ColorSortGoal hard, double share) => new(
        (int)Math.Round(double.Lerp(easy.Colors, hard.Colors, share)), easy.EmptyTubes, (int)Math.Round(double.Lerp(easy.Pours, hard.Pours, share)),
        easy.WinShare * Math.Pow(hard.WinShare / easy.WinShare, share));
}
