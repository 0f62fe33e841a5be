/*
 * Plays through the player's progress (stages, stars, hints, coins, gems) on a small table and
 * checks it mostly after a restart, so that what counts is what was saved. Start builds the
 * managers and loads the player; Restart does the same in a new world with the old data folder and
 * preferences. Both replace what the tests see through the fields world and user, so a User kept
 * in a local variable stays behind as an older game that is still running.
 */
using Platform.Scene;
using Platform.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

public sealed class ProgressTests : IDisposable
{
    /// <summary>Stage, level, stage before a bonus stage, stars it asks for, area that begins, own star.</summary>
    private const string Table = """
        1 1 0 0 0 1
        2 2 0 0 0 0
        3 3 0 0 0 0
        4 4 0 0 0 0
        70 72 0 0 0 1
        71 74 0 2 7 1
        156 161 0 0 0 1
        157 168 0 3 14 0
        279 320 0 0 0 0
        280 283 0 0 0 0
        281 287 0 0 0 0
        282 288 0 0 0 0
        283 289 0 0 0 0
        298 321 0 0 25 0
        1001 11 2 0 0 0
        1002 12 3 0 0 0
        1003 13 282 0 0 0
        """;

    private readonly Files files;
    private World world;
    private User user;

    public ProgressTests()
    {
        // The table is written with spaces for reading and gets its tabs here. SpecialStages lists
        // levels, not stages: 283, 287 and 288 are the stages 280 to 282, and 289 is stage 283.
        files = new Files(
            ("Levels.tsv", "stage\tlevel\tPrevStage\tUnlockStarNum\tLockId\tIsStar\n" + Table.Replace(' ', '\t')),
            ("Launch.scene", "<object/>"),
            ("SpecialStages.tsv", "id\tlevels\n1\t283 287 288\n2\t289\n"));
        world = files.World;
        user = Start();
    }

    public void Dispose() => files.Dispose();

    /// <summary>What a stage opens, and where the player goes from there.</summary>
    [Theory]
    [InlineData(1, "2", 2)]
    [InlineData(2, "3 1001", 3)]
    [InlineData(3, "4 1002", 4)]
    [InlineData(4, "", null)]
    [InlineData(70, "71", 71)]
    [InlineData(279, "298", 298)]
    [InlineData(280, "281", 281)]
    [InlineData(282, "", null)]
    [InlineData(283, "", null)]
    [InlineData(298, "", null)]
    [InlineData(1001, "", null)]
    public void A_solved_or_skipped_stage_opens_what_follows(int stage, string opened, int? next)
    {
        // The next stage is on the path even where a bonus stage opens too: stage 2 opens 3 and
        // 1001 but leads to 3. Stage 279 leads past the special stages to 298, and 282 ends its
        // tale, so it opens neither 283 nor 1003.
        Assert.Equal(next, LevelMaster.Instance.GetNextLevel(Row(stage))?.stage);
        // Skipping comes first, since a stage once cleared would still be cleared after a skip.
        // The second turn shows that a skipped stage can be solved later.
        foreach (bool isSkipped in new[] { true, false })
        {
            if (isSkipped)
            {
                user.SkipStage(Row(stage));
            }
            else
            {
                user.StageCleared(Row(stage));
            }

            Restart();
            Assert.Equal((!isSkipped, true), (user.IsCleared(stage), user.IsClearedOrSkipped(stage)));
            // Stage 1 is left out because it is open from the beginning.
            Assert.Equal(opened, string.Join(' ', LevelMaster.Instance.db.datas.Select(data => data.stage)
                .Where(other => other != 1 && user.GetUserLevelData(other).isUnlocked)));
        }
    }

    /// <summary>What a player finds when he comes back: his last stage, the stars he can find, and whether the map has news.</summary>
    [Theory]
    [InlineData("", "", 1, 0, false, false)]
    [InlineData("1", "", 2, 0, false, false)]
    [InlineData("1 2", "", 3, 0, false, true)]
    [InlineData("1 70", "1", 2, 2, false, false)]
    [InlineData("1 70", "1 70", 71, 2, true, false)]
    [InlineData("1 70 71", "1 70", 71, 2, false, false)]
    [InlineData("70 156", "1 70", 71, 4, true, false)]
    [InlineData("70 156", "1 70 71", 157, 4, true, false)]
    [InlineData("279 280 281", "", 298, 0, false, false)]
    public void A_returning_player_goes_on_where_he_was(string solved, string stars, int latest, int total, bool isAreaNew, bool isBonusNew)
    {
        Array.ForEach(Rows(solved), user.StageCleared);
        Array.ForEach(Rows(stars), user.AquireStar);
        Restart();
        // The total counts the stars of finished seasons: none at first, 2 (stages 1 and 70) once
        // 70 is solved, 4 once 156 is. Areas wait for stars: with 2 of them the player gets to 71,
        // and 157 needs a third.
        Assert.Equal(
            (latest, Rows(stars).Length, total, isAreaNew, isBonusNew),
            (user.GetLatestLevel!.stage, user.NumStar, user.NumTotalStar(), user.IsExistUnlockedStage(), user.IsShowBadgeOnMenu()));
    }

    [Fact]
    public void Each_first_time_is_saved_and_reported_once()
    {
        // The array only makes the loop run twice; the second turn must report nothing.
        foreach (int _ in new int[2])
        {
            user.StartLevel(Row(4));
            user.UseHint(4, 2);
            user.UseHint(4, 1);
            user.StageCleared(Row(4));
            user.AquireStar(Row(4));
        }

        Assert.Equal(["level_start4", "level_complete4", "star_aquired4"], AnalyticsManager.Instance.Events);
        Restart();
        // The weaker hint came last, but the higher state stays.
        Assert.Equal((true, 2), (user.GetUserLevelData(4).isLaunched, user.GetUserLevelData(4).UseHintState));
    }

    [Fact]
    public void Two_games_keep_what_the_player_has_reached_in_both()
    {
        user.StageCleared(Row(1));
        // This older game knows of stage 1 only. What the newer one saves below is not in its
        // memory.
        User first = user;
        Restart();
        user.UseHint(1, 1);
        user.StageCleared(Row(70));
        first.World.Frame();
        // Saving from the older game must add to the file what it has changed and leave the newer
        // hint and stage 70 in place.
        first.StartLevel(Row(1));
        Restart();
        Assert.Equal((true, 1, true), (user.GetUserLevelData(1).isLaunched, user.GetUserLevelData(1).UseHintState, user.IsCleared(70)));
    }

    /// <summary>The stars of season 2 show at the next start after its end, and 55 of all open the bonus map.</summary>
    [Fact]
    public void The_bonus_map_opens_with_the_last_star_it_asks_for()
    {
        user.StageCleared(Row(156));
        for (int star = 1; star <= 54; star++)
        {
            // Only the stage number is needed here, so these rows need not be in the table. Stage
            // 71 is not among the 54 and brings the 55th star.
            user.AquireStar(new LevelData { stage = star });
        }

        Restart();
        Assert.False(user.IsBonusMapUnlocked);
        user.AquireStar(Row(71));
        Assert.True(user.IsBonusMapUnlocked);
        // Stars alone are not enough: without a start after the end of season 2 the map is closed
        // again.
        user.NumLaunchSeason2End = 0;
        Assert.False(user.IsBonusMapUnlocked);
    }

    [Fact]
    public void Coins_and_fairies_are_found_once()
    {
        user.UseFairyHint(271);
        // A hint for a fairy is not the fairy itself, and coin hints are kept apart from fairy
        // hints even for the same level.
        Assert.Equal((true, false, false), (user.IsFairyHintUsed(271), user.IsFairy(271), user.IsGoatCoinHintUsed(271)));
        // The result tells whether the fairy is new, so the second call gives false.
        Assert.Equal((true, false), (user.AquireFairy(271), user.AquireFairy(271)));
        for (int level = 1; level <= 6; level++)
        {
            // Checked before each coin, so the set may not be complete with five; the sixth
            // completes it.
            Assert.False(user.IsCompleteGoatCoin);
            user.AquireGoatCoin(level);
        }

        Restart();
        Assert.Equal((true, true, false), (user.IsFairy(271), user.IsCompleteGoatCoin, user.IsCompleteFairy));
        user.ResetGoatCoin();
        Restart();
        Assert.Empty(user.GoatCoins);
    }

    [Fact]
    public void Bonus_games_never_fall_back()
    {
        user.SetBonusGameLevel(Common.BonusGame.Defense, 7);
        user.SetBonusGameLevel(Common.BonusGame.Defense, 3);
        user.SetBonusGameComplete(Common.BonusGame.Labyrinth);
        Restart();
        // Each pair is level and completion, in the order of the enum's values. Defense keeps 7
        // although 3 was set later, and an untouched game reads "1 0".
        Assert.Equal("1 0, 7 0, 1 0, 1 1", string.Join(", ", Enum.GetValues<Common.BonusGame>()
            .Select(game => $"{user.BonusGameLevel(game)} {(user.IsBonusGameComplete(game) ? 1 : 0)}")));
    }

    [Fact]
    public void Prices_can_be_changed_from_outside()
    {
        File.WriteAllText(Path.Combine(world.Device.DataFolder, "Config.txt"), "HintPrice1=5\nIsShowCMP=-1\nInitialGem=7\n");
        Restart();
        // What the file does not mention, such as HintPrice2, keeps its default, and -1 switches a
        // flag off.
        Assert.Equal((5, 30, false, true, 7), (Config.HintPrice1, Config.HintPrice2, Config.IsShowCMP, Config.IsFreeHintLevel1, user.Gem));
        user.AddGem(Config.BonusLevelGem);
        Restart();
        // The file still says InitialGem=7 at this start, but the saved 27 must win: the initial
        // gems are given once.
        Assert.Equal(27, user.Gem);
    }

    [Fact]
    public void Testers_solve_many_stages_at_once_and_begin_anew()
    {
        GameManager manager = world.Add(new SceneObject("Fade")).Add<GameManager>();
        manager.fade = manager.Object.Add<CanvasGroup>();
        manager.Object.Add<Image>();
        DebugPopup menu = world.Add(new SceneObject("Menu")).Add<DebugPopup>();
        menu.OnPressButton(70);
        // The button solves the stages up to 70 but gives no stars.
        Assert.Equal((true, false, 0), (user.IsSeason1Complete, user.IsCleared(71), user.NumStar));
        menu.UnlockAllStages();
        // All four stars of the table, those of stages 1, 70, 71 and 156.
        Assert.Equal((true, 4), (user.IsCleared(1003), user.NumStar));
        menu.ResetStages();
        Assert.Equal((1, 0, 0), (user.GetLatestLevel!.stage, user.NumStar, user.ShowUnlockMessageId));
        Assert.Empty(Directory.GetFiles(world.Device.DataFolder));
    }

    /// <summary>
    /// Needs a started LevelMaster and a stage that is in the table.
    /// </summary>
    private static LevelData Row(int stage) => LevelMaster.Instance.db.GetLevelDataByStage(stage)!;

    private static LevelData[] Rows(string stages) => [.. stages.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).Select(Row)];

    private User Start()
    {
        SceneObject managers = world.Add(new SceneObject("Managers"));
        managers.Add<BackendManager>();
        managers.Add<AnalyticsManager>();
        managers.Add<LevelMaster>();
        // The config is read before the player is loaded, since InitData may need its values, such
        // as the initial gems.
        Config.Init();
        User player = managers.Add<User>();
        player.InitData();
        return player;
    }

    private void Restart()
    {
        string saves = world.Device.DataFolder;
        world = new World(files.Content) { Preferences = world.Preferences };
        // The folder must be set before Start, which loads the saves from it.
        world.Device.DataFolder = saves;
        user = Start();
    }
}
