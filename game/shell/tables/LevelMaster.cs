using Quorvik.Engine;
using Tamsel.Data;

namespace Tamsel;

/// <summary>Keeps the tables of all levels, and knows the way from one to the next.</summary>
public sealed class LevelMaster : SceneSingleton<LevelMaster>
{
    public LevelDatabase db => field ??= new LevelDatabase(World.Content);

    public Season3_6SpecialStageDatabase season3_6SpecialDb => field ??= new Season3_6SpecialStageDatabase(World.Content);

    /// <summary>The level to play after this one; none at the end of a tale and of the game. Levels that are not there yet are passed over.</summary>
    public LevelData? GetNextLevel(LevelData data)
    {
        LevelData? next = GetFollower(data);
        while (next is { IsBuilt: false })
        {
            next = GetFollower(next);
        }

        return next;
    }

    /// <summary>The row of the stage that follows, whether its level is there or not. The main path goes round the companions' tales.</summary>
    internal LevelData? GetFollower(LevelData data) => IsEndOfTale(data)
        ? null
        : db.GetLevelDataByStage(data.stage == Season3_6SpecialStageDatabase.STAGE_BASE ? Season3_6SpecialStageDatabase.STAGE_NEXT : data.stage + 1);

    internal bool IsEndOfTale(LevelData data) => data.IsSeason3Stage && season3_6SpecialDb.IsFinalLevel(data.level);
}
