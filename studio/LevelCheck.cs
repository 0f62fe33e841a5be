using Platform.Input;
using Platform.Resources;

namespace Studio;

/// <summary>Finds what a level lacks: the texts that its player is shown, and play-throughs that win it and find its star.</summary>
internal sealed class LevelCheck(Content content)
{
    private static readonly string[] Texts = ["title", "hint1", "hint2", "done", "star"];

    private readonly Dictionary<string, string[]> rows = TextCheck.ReadTable(content, "Levels").ToDictionary(row => $"Level{row[0]}");

    public void Read(string name, Mistakes mistakes)
    {
        if (!rows.TryGetValue(name, out string[]? row))
        {
            return;
        }

        bool isBonus = row[1].Length == 4;
        bool hasStar = row[3] == "1";
        HashSet<string> texts = content.PathOf(name, ".texts") is null ? [] : [.. content.Texts(name).Select(line => line.Heading)];
        foreach (string text in Texts.Where(text => !texts.Contains(text) && (text != "done" || !isBonus) && (text != "star" || hasStar)))
        {
            mistakes.Add($"{name}.texts: the level has no {text}");
        }

        HashSet<Outcome> ends = [.. content.Playthroughs(name, new Mistakes()).Select(run => run.Expected)];
        if (!ends.Contains(Outcome.Won))
        {
            mistakes.Add($"{name}.play: nobody wins the level");
        }

        if (hasStar && !ends.Contains(Outcome.Star))
        {
            mistakes.Add($"{name}.play: nobody finds the star of the level");
        }
    }
}
