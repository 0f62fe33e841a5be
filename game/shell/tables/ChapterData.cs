using System.Globalization;
using Platform.Resources;

namespace Tamsel.Data;

/// <summary>A part of the main path with a land of its own on the map.</summary>
/// <param name="Id">Its number.</param>
/// <param name="FirstStage">Where it begins.</param>
/// <param name="Land">The picture of its hills.</param>
/// <param name="Sight">The picture of what everybody comes to see.</param>
/// <param name="Road">What its road is made of.</param>
/// <param name="Things">What is strewn over its hills.</param>
/// <param name="Figure">The picture of whoever waits at its border.</param>
public sealed record ChapterData(int Id, int FirstStage, string Land, string Sight, string Road, string[] Things, string Figure)
{
    /// <summary>Where a chapter begins that the map announces, the level table says.</summary>
    public static List<ChapterData> ReadAll(Content content, LevelDatabase levels) => [.. content.Table("Chapters", row =>
    {
        int id = Number(row[0]);
        int stage = levels.datas.Find(level => level.LockId == id)?.stage ?? Number(row[1]);
        return new ChapterData(id, stage, row[2], row[3], row[4], row[5].Split(' '), row[6]);
    })];

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
