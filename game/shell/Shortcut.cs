using System.Globalization;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The short way into a scene, which authors, the studio and the tests take: a level finds the whole game around it, and a
/// player who has just got that far. Slips are noted on this way.</summary>
public static class Shortcut
{
    /// <summary>Sets up all but the scene itself, which the caller adds next. A scene that is neither a level of the table nor a
    /// bonus game only gets the managers.</summary>
    /// <param name="world">A world in which nothing has been played yet.</param>
    /// <param name="scene">The name of the scene.</param>
    /// <param name="isStar">Whether the player has come back for the level's star.</param>
    /// <param name="given">What he has collected besides: "coins", "fairies 271 273", "tales 1 2"; or the bonus stage he is at: "Tactics12".</param>
    /// <exception cref="FormatException">There is no such thing to be given.</exception>
    public static void Prepare(World world, string scene, bool isStar = false, IEnumerable<string>? given = null)
    {
        if (world.Find<Camera>() is { } standIn) // the window has drawn the empty world
        {
            standIn.Object.Active = false;
            standIn.Object.Destroy();
        }

        world.MakeCurrent();
        world.Slips = [];
        if (LevelMaster.Instance is null && world.Content.Has("Framework", ".scene"))
        {
            world.Add(world.Content.Load("Framework"));
        }

        if (LevelMaster.Instance?.db.GetLevelData(scene) is { } level)
        {
            User.Instance.InitData();
            Reach(level, isStar);
            world.Add(ResourceManager.Load("Game"));
            GameController.Instance.DelayedAction(GameController.Instance.OnFadeInComplete, GameManager.Instance.fadeInTime);
        }
        else if (Array.Find(Enum.GetValues<BonusGame>(), game => BonusGameController.TemplateOf(game) == scene) is not 0 and var game)
        {
            User.Instance.InitData();
            Reach(new BonusStage(game, 1));
            world.Add(ResourceManager.Load(BonusGameController.SceneName));
        }

        Give(given ?? []);
    }

    /// <summary>The player has collected these from now on.</summary>
    public static void Give(IEnumerable<string> given)
    {
        foreach (string things in given)
        {
            GiveOne(things.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>All before the level is solved and was announced, and the player has the stars that the locks on his way have asked for.</summary>
    private static void Reach(LevelData level, bool isStar)
    {
        (User user, LevelMaster master) = (User.Instance, LevelMaster.Instance);
        int solved = level.IsBonusLevel ? level.PrevStage : level.IsSeason3_6SpStage ? Season3_6SpecialStageDatabase.STAGE_BASE - 1 : level.stage - 1;
        solved = isStar ? Math.Max(solved, level.stage <= SEASON1_FINAL_STAGE ? SEASON1_FINAL_STAGE : SEASON2_FINAL_STAGE) : solved;
        List<LevelData> way = master.db.datas.FindAll(data => data == level || (data.IsBonusLevel ? data.PrevStage <= solved : data.stage <= solved + 1));
        foreach (LevelData data in way)
        {
            Open(data, isSolved: data.IsBonusLevel ? data != level : data.stage <= solved);
        }

        if (master.season3_6SpecialDb.GetDataByLevel(level.level) is { } tale)
        {
            master.season3_6SpecialDb.datas.ForEach(each => Open(master.db.GetLevelData(each.FirstLevel)!, isSolved: false));
            tale.levels[..tale.levels.IndexOf(level.level)].ForEach(earlier => Open(master.db.GetLevelData(earlier)!, isSolved: true));
        }

        bool isSeason3 = level.IsSeason3Stage || level.IsSeason3BonusStage;
        int stars = Math.Max(way.Max(data => data.UnlockStarNum), isSeason3 ? BONUSMAP_UNLOCK_STARNUM : 0);
        foreach (LevelData data in master.db.datas.Where(data => data.IsStar && data != level).Take(stars))
        {
            user.GetUserStarData(data.stage).isCleared = true;
        }

        user.NumLaunchSeason2End = user.IsSeason2Complete ? 1 : 0;
        user.SetUnlockMessageId(way.Max(data => data.LockId));
        user.SetShowUnlockSeason3Popup(user.IsBonusMapUnlocked);
        user.SetShowUnlockBonusMapPopup(user.IsBonusMapUnlocked);
        SetFlag(PLAYERPREF_IS_SHOW_STARPOPUP, user.IsSeason1Complete);
        SetFlag(PLAYERPREF_IS_SHOW_STARPOPUP2, user.IsSeason2Complete);
        SetFlag(PLAYERPREF_HEADERHINT, true);
        user.SetCurrentLevel(level.level);
    }

    /// <summary>The game's stall is open, and its stages before this one are solved.</summary>
    private static void Reach(BonusStage stage)
    {
        User user = User.Instance;
        bool isLast = stage.Game == BonusGame.Labyrinth;
        LevelData level = LevelMaster.Instance.db.GetLevelDataByStage(isLast ? SEASON3_FINAL_STAGE : SEASON2_FINAL_STAGE + 1)!;
        Reach(level, isStar: false);
        Open(level, isSolved: isLast);
        user.SetShowUnlockSeason3BonusGamePopup(isLast);
        user.SetBonusGameLevel(stage.Game, stage.Number);
        stage.Select();
    }

    private static void Open(LevelData data, bool isSolved)
    {
        UserLevelData record = User.Instance.GetUserLevelData(data.stage);
        (record.isUnlocked, record.isLaunched, record.isCleared) = (true, isSolved, isSolved);
    }

    private static void GiveOne(string[] words)
    {
        (User user, LevelMaster master) = (User.Instance, LevelMaster.Instance);
        switch (words)
        {
            case ["coins", ..]:
                Choose(words, master.db.datas.Where(data => data.IsGoatCoin).Select(data => data.level)).ForEach(level => user.AquireGoatCoin(level));
                break;
            case ["fairies", ..]:
                Choose(words, master.db.datas.Where(data => data.IsFairy).Select(data => data.level)).ForEach(level => user.AquireFairy(level));
                break;
            case ["tales", ..]:
                master.season3_6SpecialDb.datas.ForEach(tale => user.UnlockStage(master.db.GetLevelData(tale.FirstLevel)!.stage));
                Choose(words, master.season3_6SpecialDb.datas.Select(tale => tale.id))
                    .ForEach(id => master.season3_6SpecialDb.GetData(id)!.levels.ForEach(level => Open(master.db.GetLevelData(level)!, isSolved: true)));
                break;
            case [{ } name] when BonusStage.Named(name) is [{ } stage]:
                Reach(stage);
                break;
            default:
                throw new FormatException($"a player is given coins, fairies, tales or a bonus stage, not '{string.Join(' ', words)}'");
        }
    }

    /// <summary>The numbers behind the first word, or all.</summary>
    private static List<int> Choose(string[] words, IEnumerable<int> all) => words.Length == 1
        ? [.. all]
        : [.. words.Skip(1).Select(word => int.TryParse(word, CultureInfo.InvariantCulture, out int number) && all.Contains(number)
            ? number
            : throw new FormatException($"the {words[0]} are {string.Join(' ', all)}, not {word}"))];
}
