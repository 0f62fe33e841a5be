using Tamsel.Data;

namespace Tamsel;

/// <summary>A stretch of the map: a hill, with a piece of road on which up to three stages stand.</summary>
/// <param name="index">Its turn from the lower edge of the map. Every second one runs from right to left.</param>
/// <param name="chapter">The land that it lies in.</param>
/// <param name="number">Its turn in that land, from 1. Without one it is only land.</param>
internal sealed class MapRow(int index, ChapterData chapter, int number = 0)
{
    private const float Height = 400;
    private const float FirstRoad = 240;
    private const float FirstStage = 140;
    private const float Distance = 220;

    public int Index { get; } = index;

    public ChapterData Chapter { get; } = chapter;

    public int Number { get; } = number;

    public LevelData[] Stages { get; init; } = [];

    /// <summary>The companions' tales that stand here instead.</summary>
    public Season3_6SpecialStageData[] Tales { get; init; } = [];

    /// <summary>All that is painted of it.</summary>
    public SceneObject? Hill { get; set; }

    public bool HasRoad => Stages.Length + Tales.Length > 0;

    public bool IsMirrored => Index % 2 == 1;

    /// <summary>How high above the lower edge of the map its road is.</summary>
    public float Road => FirstRoad + (Height * Index);

    /// <summary>Where something stands that would be at that place if the row ran from left to right.</summary>
    public float Mirror(float x) => IsMirrored ? Landscape.Width - x : x;

    public float XOf(int place) => Mirror(FirstStage + (Distance * place));

    /// <summary>The road rises a little in the middle.</summary>
    public float YOf(int place) => Road + (place == 1 ? 80 : 62);
}
