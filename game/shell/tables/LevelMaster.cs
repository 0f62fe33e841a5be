using Tamsel.Data;

namespace Tamsel;

/// <summary>Keeps the tables of all levels, and knows the way from one to the next.</summary>
public sealed class LevelMaster : SceneSingleton<LevelMaster>
{
    public LevelDatabase db => field ??= new LevelDatabase(World.Content);

    public Season3_6SpecialStageDatabase season3_6SpecialDb => field ??= new Season3_6SpecialStageDatabase(World.Content);

    /// <summary>The lands of the map.</summary>
    public List<ChapterData> chapters => field ??= ChapterData.ReadAll(World.Content, db);

    /// <summary>The level to play after this one, if any. The main path goes round the companions' tales.</summary>
    public LevelData? GetNextLevel(LevelData data) => IsEnd(data)
        ? null
        : db.GetLevelDataByStage(data.stage == Season3_6SpecialStageDatabase.STAGE_BASE ? Season3_6SpecialStageDatabase.STAGE_NEXT : data.stage + 1);

    /// <summary>Whether nothing follows: behind a bonus stage, and at the end of a tale.</summary>
    internal bool IsEnd(LevelData data) => data.IsBonusLevel || (data.IsSeason3Stage && season3_6SpecialDb.IsFinalLevel(data.level));
}
