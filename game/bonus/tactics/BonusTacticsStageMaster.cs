using System.Globalization;
using Platform.Resources;

namespace Tamsel;

/// <summary>The table of the tactics stages, one row for each. The game reads the file and the set; the other columns tell the studio how to
/// make the stage.</summary>
public sealed class BonusTacticsStageMaster(Content content)
{
    public const string TableName = "TacticsStages";

    public List<BonusTacticsStageData> list { get; } = [.. content.Table(TableName, row =>
        new BonusTacticsStageData(int.Parse(row[0], CultureInfo.InvariantCulture), int.Parse(row[1], CultureInfo.InvariantCulture)))];

    /// <exception cref="FormatException">The table has no such row.</exception>
    public BonusTacticsStageData GetData(int level) =>
        list.ElementAtOrDefault(level - 1) ?? throw new FormatException($"{TableName}.tsv has no row for stage {level}");
}
