using System.Globalization;
using System.Text.RegularExpressions;
using Platform.Resources;
using Tamsel.Data;

namespace Studio;

/// <summary>The levels in the order in which a player meets them: by stage, and a bonus stage after the one that opens it.</summary>
internal sealed partial class OrderOfPlay(Content content)
{
    private readonly LevelDatabase levels = new(content);

    public bool IsLevel(string scene) => levels.GetLevelData(scene) is not null;

    /// <summary>What is no level comes last.</summary>
    public double PlaceOf(string scene) => levels.GetLevelData(scene) is { } level ? PlaceOf(level) : double.MaxValue;

    /// <summary>The levels of "chapter3", or of "25-36" by their numbers. Nothing for any other word.</summary>
    public IEnumerable<string>? Choose(string word)
    {
        Match match = Choice().Match(word);
        int Number(string group) => int.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture);
        if (!match.Success)
        {
            return null;
        }

        List<ChapterData> chapters = ChapterData.ReadAll(content, levels);
        List<LevelData> chosen = levels.datas.FindAll(level => match.Groups["chapter"].Success
            ? chapters.FindLast(chapter => chapter.FirstStage <= PlaceOf(level))?.Id == Number("chapter")
            : level.level >= Number("from") && level.level <= Number("to"));
        return chosen.Count > 0 ? chosen.Select(level => $"Level{level.level}") : throw new FormatException($"there is no level of {word}");
    }

    private static double PlaceOf(LevelData level) => level.IsBonusLevel ? level.PrevStage + 0.5 : level.stage;

    [GeneratedRegex(@"^(chapter(?<chapter>\d{1,3})|(?<from>\d{1,4})-(?<to>\d{1,4}))$")]
    private static partial Regex Choice();
}
