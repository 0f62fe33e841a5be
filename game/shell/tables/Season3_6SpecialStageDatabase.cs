using System.Globalization;
using Platform.Resources;

namespace Tamsel.Data;

/// <summary>The companions' tales: groups of special stages beside the main path.</summary>
public sealed class Season3_6SpecialStageDatabase(Content content)
{
    /// <summary>The main stage that leads to the groups, their first and last stage, and the main stage that goes on.</summary>
    public const int STAGE_BASE = 279;
    public const int STAGE_START = 280;
    public const int STAGE_END = 297;
    public const int STAGE_NEXT = 298;

    public readonly List<Season3_6SpecialStageData> datas = [.. content.Table(
        "SpecialStages", row => new Season3_6SpecialStageData(Number(row[0]), [.. row[1].Split(' ').Select(Number)]))];

    public Season3_6SpecialStageData? GetData(int id) => datas.Find(group => group.id == id);

    public Season3_6SpecialStageData? GetDataByLevel(int level) => datas.Find(group => group.IsLevel(level));

    public bool IsSpecialStage(int level) => GetDataByLevel(level) is not null;

    public bool IsFinalLevel(int level) => datas.Exists(group => group.IsFinalLevel(level));

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
