/*
 * Looks a scene up among the levels and compares its texts and the expected ends of its
 * play-throughs with what the level's data call for. Nothing is played here: a run counts by the
 * outcome it expects.
 */
using System.Text.RegularExpressions;
using Platform.Input;
using Platform.Resources;
using Tamsel.Data;

namespace Studio;

/// <summary>Finds what a level lacks: the texts that its player is shown, and play-throughs that win it and find what it hides.</summary>
internal sealed partial class LevelCheck(Content content)
{
    private static readonly string[] Texts = ["title", "hint1", "hint2", "done", "star"];

    private readonly LevelDatabase levels = new(content);

    public void Read(string name, Mistakes mistakes)
    {
        if (levels.GetLevelData(name) is not { } level)
        {
            // Scenes that are no levels pass silently; only a name like "Level12" without a row is
            // a mistake.
            if (LevelName().IsMatch(name))
            {
                mistakes.Add($"{name}.scene: the level is not in the game; give it a row in Levels.tsv: {string.Join(", ", content.Table("Levels").First())}");
            }

            return;
        }

        // Without a file of texts the set is empty, so each text the level needs is reported by
        // name.
        HashSet<string> texts = content.PathOf(name, ".texts") is null ? [] : [.. content.Texts(name).Select(line => line.Heading)];
        // A bonus level needs no "done", and only a level with a star needs "star".
        foreach (string text in Texts.Where(text => !texts.Contains(text) && (text != "done" || !level.IsBonusLevel) && (text != "star" || level.IsStar)))
        {
            mistakes.Add($"{name}.texts: the level has no {text}");
        }

        // Mistakes in reading the runs are dropped here, since PlayCheck reads the same runs and
        // reports them.
        HashSet<Outcome> ends = [.. content.Playthroughs(name, new Mistakes()).Select(run => run.Expected)];
        if (!ends.Contains(Outcome.Won))
        {
            mistakes.Add($"{name}.play: nobody wins the level");
        }

        if (level.IsStar && !ends.Contains(Outcome.Star))
        {
            mistakes.Add($"{name}.play: nobody finds the star of the level");
        }

        if ((level.IsGoatCoin || level.IsFairy) && !ends.Contains(Outcome.Found))
        {
            mistakes.Add($"{name}.play: nobody finds the {(level.IsFairy ? "fairy" : "coin")} of the level; write a run 'found'");
        }
    }

    [GeneratedRegex(@"^Level\d+$")]
    private static partial Regex LevelName();
}
