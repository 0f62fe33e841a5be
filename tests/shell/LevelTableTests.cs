/*
 * Checks the level tables that the game itself ships with, not made-up rows, for the rules that
 * code elsewhere counts on. Each test gets a fresh instance, whose constructor reads the level
 * table from the content folder of the real game. A failure therefore points to the data, or to a
 * season constant that no longer fits it.
 */
using Platform.Resources;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>What the game takes for granted about its own level table.</summary>
public sealed class LevelTableTests
{
    private readonly Content content = new([Path.Combine(RealGame.Root, "content")]);
    private readonly LevelDatabase db;

    public LevelTableTests() => db = new LevelDatabase(content);

    [Fact]
    public void Every_level_and_every_stage_is_there_once()
    {
        int path = Common.SEASON3_FINAL_STAGE;
        Assert.Equal(Enumerable.Range(1, db.datas.Count), db.datas.Select(data => data.level).Order());
        // Stages run without a gap from 1 to the end of season 3; the remaining rows are numbered
        // from 1001 on.
        Assert.Equal([.. Enumerable.Range(1, path), .. Enumerable.Range(1001, db.datas.Count - path)], db.datas.Select(data => data.stage).Order());
        // The index is padded to two digits: index 3 needs a score whose name begins with "03-".
        Assert.All(db.datas, data => Assert.Contains(content.Names(".score"), name => name.StartsWith($"{data.bgmIndex:00}-")));
    }

    [Fact]
    public void The_tales_fill_their_stages_one_after_the_other()
    {
        Season3_6SpecialStageDatabase tales = new(content);
        Assert.Equal(Enumerable.Range(1, 6), tales.datas.Select(tale => tale.id));
        // The tales list levels, which are turned into stages here. In the order of the tales
        // these must be 18 consecutive stages, so the order within a tale matters too.
        Assert.Equal(
            Enumerable.Range(Season3_6SpecialStageDatabase.STAGE_START, 18),
            tales.datas.SelectMany(tale => tale.levels).Select(level => db.GetLevelData(level)!.stage));
    }

    [Fact]
    public void Areas_begin_on_the_main_path_and_ask_only_for_stars_that_can_be_found()
    {
        LevelData[] areas = [.. db.datas.Where(data => data.LockId > 0).OrderBy(data => data.stage)];
        // Sorted by stage, the 19 areas have the ids 7 to 25 without a gap.
        Assert.Equal(Enumerable.Range(7, 19), areas.Select(data => data.LockId));
        Assert.Equal(Common.SEASON1_FINAL_STAGE + 1, areas[0].stage);
        Assert.Contains(areas, data => data.stage == Season3_6SpecialStageDatabase.STAGE_NEXT);
        Assert.DoesNotContain(areas, data => data.IsBonusLevel || data.IsSeason3_6SpStage);
        Assert.All(db.datas.Except(areas), data => Assert.Equal(0, data.UnlockStarNum));
        // An area may ask for no more stars than lie in finished seasons: those of season 1, and
        // for an area of season 3 those of season 2 as well.
        Assert.All(areas, data => Assert.InRange(data.UnlockStarNum, 0,
            db.datas.Count(other => other.IsStar && other.stage <= (data.IsSeason3Stage ? Common.SEASON2_FINAL_STAGE : Common.SEASON1_FINAL_STAGE))));
        Assert.DoesNotContain(db.datas, data => data.IsStar && data.stage > Common.SEASON2_FINAL_STAGE);
    }

    [Fact]
    public void Bonus_stages_wait_for_stages_that_open_something()
    {
        foreach (LevelData data in db.datas)
        {
            // This holds both ways. Where PrevStage finds no row, the pattern fails on null and
            // the stage must not be a bonus stage.
            Assert.Equal(data.IsBonusLevel, db.GetLevelDataByStage(data.PrevStage) is { IsWorldMapAndNotSeason3_6SpStage: true });
        }
    }

    /// <summary>Their tricks use what the map shows at that time.</summary>
    [Fact]
    public void Levels_that_play_on_the_map_lie_in_their_season()
    {
        int[] early = [Common.PEGASUS_LEVEL, Common.CONNECT_LEVEL];
        int[] late = [Common.SNOW_LEVEL, Common.MAGE_FLOZEN_LEVEL, Common.SKULL_LEVEL, Common.GEAR_LEVEL, Common.LUCIFER_LEVEL];
        // The constants are level numbers, while seasons are bounded by stages, so the row is
        // looked up first.
        Assert.All(early, level => Assert.InRange(db.GetLevelData(level)!.stage, 1, Common.SEASON2_FINAL_STAGE));
        Assert.All(late, level => Assert.True(db.GetLevelData(level) is { IsSeason3Stage: true, IsSeason3_6SpStage: false }));
    }
}
