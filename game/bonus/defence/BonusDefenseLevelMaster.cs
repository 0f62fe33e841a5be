using System.Globalization;
using Platform.Resources;

namespace Tamsel;

/// <summary>The stages of the lane defence in the order of play.</summary>
public sealed class BonusDefenseLevelMaster(Content content)
{
    public List<DefenseGameLevelData> list { get; } = [.. content.Table(nameof(BonusDefenseLevelMaster), row =>
        new DefenseGameLevelData(int.Parse(row[0], CultureInfo.InvariantCulture), int.Parse(row[1], CultureInfo.InvariantCulture)))];

    /// <exception cref="FormatException">The table is too short.</exception>
    public DefenseGameLevelData GetData(int level) =>
        list.ElementAtOrDefault(level - 1) ?? throw new FormatException($"{nameof(BonusDefenseLevelMaster)}.tsv has no stage {level}");
}
