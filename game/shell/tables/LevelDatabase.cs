/*
 * Turns the rows of the "Levels" table into LevelData objects and finds them by level number,
 * scene name or stage. The constructor matches the columns to fields by reflection, then Read
 * fills one object for each row. Lookups scan the list from its start, so the first match wins,
 * and a missing row gives null.
 */
using System.Globalization;
using System.Reflection;
using Platform.Resources;

namespace Tamsel.Data;

/// <summary>The level table. The columns of its file are called like the fields of a row.</summary>
public sealed class LevelDatabase
{
    public readonly List<LevelData> datas;

    public LevelDatabase(Content content)
    {
        // GetField sees public fields only, so renaming one in LevelData means renaming its column
        // too, or loading stops here.
        FieldInfo[] fields = Array.ConvertAll(content.Table("Levels").FirstOrDefault([]), name => typeof(LevelData).GetField(name)
            ?? throw new FormatException($"Levels.tsv: a level has no '{name}'"));
        datas = [.. content.Table("Levels", row => Read(content, fields, row))];
    }

    public int NumTotalStar => datas.Count(data => data.IsStar);

    public LevelData? GetLevelData(int lv) => datas.Find(data => data.level == lv);

    /// <summary>The row that belongs to a scene.</summary>
    public LevelData? GetLevelData(string scene) => datas.Find(data => scene == $"Level{data.level}");

    public LevelData? GetLevelDataByStage(int stage) => datas.Find(data => data.stage == stage);

    /// <summary>The number by which the player knows a level.</summary>
    public int StageOf(int lv) => GetLevelData(lv)!.stage;

    private static LevelData Read(Content content, FieldInfo[] fields, string[] row)
    {
        LevelData data = new();
        for (int i = 0; i < fields.Length; i++)
        {
            // A row that is too short yields null here, which fails to parse and throws just as a
            // word would.
            int value = int.TryParse(row.ElementAtOrDefault(i), CultureInfo.InvariantCulture, out int number)
                ? number
                : throw new FormatException($"{fields[i].Name} is no number");
            // Only 1 sets a switch; 0, 2 or -1 leave it false.
            fields[i].SetValue(data, fields[i].FieldType == typeof(bool) ? value == 1 : value);
        }

        // This must follow the loop, since the path is built from the level read there: level 12
        // looks for "HintImages/level12_1".
        data.IsHintImage1 = content.Has(data.HintImagePath(1, isStar: false), ".svg");
        data.IsHintImage2 = content.Has(data.HintImagePath(2, isStar: false), ".svg");
        data.IsStarHintImage = content.Has(data.HintImagePath(0, isStar: true), ".svg");
        return data;
    }
}
