using System.Globalization;
using System.Text.RegularExpressions;
using Platform.Input;
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;
using static Tamsel.Common;

namespace Tests;

/// <summary>A player who starts the game for the first time and does all there is to do.</summary>
public sealed class NewPlayerTests
{
    private const int FirstOfSeason3 = SEASON2_FINAL_STAGE + 1;

    /// <summary>Up to this stage no level may be missing, so that he takes no short cut.</summary>
    private const int LastProvedStage = 278;

    private readonly HashSet<Type> credits = [];
    private readonly List<string> fairVisits = [];
    private readonly List<string> season3Visits = [];
    private readonly List<int> announcedAreas = [];
    private readonly List<int> fetchedFrom = [];
    private World world = new(RealGame.Tiny) { Slips = [] };
    private Visitor he;
    private Level? played;

    public NewPlayerTests() => he = new Visitor(world);

    private static User User => User.Instance;

    private static UIManager Header => UIManager.Instance;

    private static List<LevelData> Levels => LevelMaster.Instance.db.datas;

    private static BonusMapButton Fair => Visitor.Map!.Object.GetBelow<BonusMapButton>(hiddenToo: true)!;

    /// <summary>How often he has heard of a new adventure since that of season 2.</summary>
    private int NewsOfSeason3 => he.Heard.Count(text => text == MessageManager.Instance.GetMessage((int)MessageId.NewAdventureUnlocked)) - 1;

    /// <summary>Season by season: the main path by Next and the map, the credits, back for all stars, and the bonus stages.</summary>
    [Fact]
    public void He_plays_everything_that_is_built()
    {
        world.Add(world.Content.Load("Launch"));
        PlaySeason(1, SEASON1_FINAL_STAGE, typeof(Credit));
        Assert.Equal((26, 3), (User.NumStar, Levels.Count(data => data.IsBonusLevel && User.IsCleared(data.stage))));
        Assert.False(IsAnyMissingUpTo(SEASON2_FINAL_STAGE));
        PlaySeason(SEASON1_FINAL_STAGE + 1, SEASON2_FINAL_STAGE, typeof(EndRoll));
        Assert.Equal(66, User.NumStar);
        Assert.Equal(["54 stars: refused", "55 stars: let in"], fairVisits);
        Assert.Equal(["54 stars: closed, unseen, 0 news", "55 stars: open, seen, 1 news"], season3Visits);
        Assert.False(IsAnyMissingUpTo(LastProvedStage));
        PlaySeason(FirstOfSeason3, SEASON3_FINAL_STAGE, typeof(StaffRollSeason3));
        Assert.Equal([172, 179, 190, 197, 214, 236, 247, 261, 268, 273], announcedAreas);
        Assert.Equal([214, 217, 222, 227, 228, 229, 249, 251, 254, 255, 257, 258, 259, 260], fetchedFrom.Order());
        Assert.Equal(1, NewsOfSeason3);
        Assert.Equal([1012, 1013, 1014, 1015, 1016, 1017, 1018, 1019, 1020], Levels
            .Where(data => data is { PrevStage: >= FirstOfSeason3 and <= LastProvedStage } && User.IsCleared(data.stage)).Select(data => data.stage).Order());
    }

    private static int PlaceOnPath(LevelData data) => data.IsBonusLevel ? data.PrevStage : data.stage;

    private static bool IsAnyMissingUpTo(int stage) => Levels.Exists(data => !data.IsBuilt && PlaceOnPath(data) <= stage);

    private static bool IsHiddenInLevels(string given) => given is "coins" or "fairies";

    /// <summary>The places at a gate that show a hint button, since he lacks their coin or fairy.</summary>
    private static List<Unit> Gaps() => Visitor.Level!.units.FindAll(unit => unit is Level258GoatCoin { IsCoin: false } or Level290Fairy { IsFairy: false });

    private void PlaySeason(int first, int last, Type ending)
    {
        LevelData[] levels = [.. Levels.Where(data => data.IsBuilt && PlaceOnPath(data) >= first && PlaceOnPath(data) <= last).OrderBy(data => data.stage)];
        foreach (LevelData data in levels.Where(data => !data.IsBonusLevel))
        {
            if (data is { LockId: > 0, stage: > FirstOfSeason3 and <= LastProvedStage })
            {
                HearOfArea(data);
            }

            LevelData[] bonuses = [.. levels.Where(bonus => bonus.IsBonusLevel && bonus.PrevStage == data.stage)];
            Assert.DoesNotContain(bonuses, bonus => User.IsUnlocked(bonus.stage));
            if (Playthrough.Find(world.Content, $"Level{data.level}", "won").Given.Exists(IsHiddenInLevels))
            {
                FetchAllFor(data);
            }

            Solve(data, "won");
            Assert.True(User.IsCleared(data.stage), $"stage {data.stage}");
            Assert.All(bonuses, bonus => Assert.True(User.IsUnlocked(bonus.stage)));
            he.Press(Header.completeButton);
        }

        if (User.IsCleared(last))
        {
            Arrive(seed: 1);
            Assert.Contains(ending, credits);
            foreach (LevelData data in levels.Where(data => data.IsStar))
            {
                Solve(data, "star");
                Assert.True(User.IsStarAquired(data.stage), $"the star of stage {data.stage}");
                he.Press(Header.findStarPopup.Object);
                if (User.NumStar is 54 or 55)
                {
                    VisitFair();
                }
            }
        }

        foreach (LevelData data in levels.Where(data => data.IsBonusLevel))
        {
            Solve(data, "won");
            he.Press(Header.bonusPopup.Object);
            Assert.True(User.IsCleared(data.stage), $"stage {data.stage}");
            he.Press(Header.checkButton);
        }
    }

    /// <summary>Next leads to the map, which marks the new area. When he solves the stage before it again, Next leads straight in.</summary>
    private void HearOfArea(LevelData first)
    {
        Arrive(seed: 1);
        world.RunSeconds(0.5f);
        if (Visitor.Map?.GetStageChip(first.stage) is { IsSelected: true })
        {
            announcedAreas.Add(first.stage);
        }

        Solve(played!.data, "won");
        he.Press(Header.completeButton);
        Arrive(Playthrough.Find(world.Content, $"Level{first.level}", "won").Seed ?? 1);
        Assert.Equal((first.level, null), (Visitor.Level?.data.level, Visitor.Map));
    }

    /// <summary>For each gap at the gate he asks where to look, goes there by the map and comes back. After every other find he quits the game.</summary>
    private void FetchAllFor(LevelData gate)
    {
        GoTo(gate, seed: 1);
        for (int gaps = Gaps().Count; gaps > 0; gaps--)
        {
            LevelData hideout = LevelMaster.Instance.db.GetLevelDataByStage(AskWhereToLook(Gaps()[0]))!;
            Playthrough search = Playthrough.Find(world.Content, $"Level{hideout.level}", "found");
            Visit(hideout, search.Seed ?? 1);
            PlayUntilItWorks(search);
            fetchedFrom.Add(hideout.stage);
            if (gaps % 2 == 1)
            {
                Restart();
            }
            else
            {
                world.RunSeconds(3); // a level may begin anew after its find
            }

            OpenMap();
            Assert.Single(he.Find(hideout).Object.GetAllBelow<StageMapGoatCoin>(), mark => mark.coin.ActiveInScene && mark.IsFairy == hideout.IsFairy);
            Visit(gate, seed: 1);
            Assert.Equal(gaps - 1, Gaps().Count);
        }

        played = null; // he is at the gate already
    }

    /// <summary>Takes the hint, and returns the stage that its title names.</summary>
    private int AskWhereToLook(Unit gap)
    {
        Assert.Null(he.Play(Playthrough.Parse("Gate", Outcome.Open, [$"tap {gap.Object.Parent!.Name}/{gap.Object.Name}", "tap Buy"])));
        MessagePopup hint = Assert.IsType<MessagePopup>(Assert.Single(Popup.ActiveList));
        int stage = int.Parse(Regex.Match(hint.titleText!.Text, @"\d+").Value, CultureInfo.InvariantCulture);
        Assert.Matches("[a-z]+ [a-z]+", hint.messageText!.Text);
        he.Press(hint.buttonOK!);
        return stage;
    }

    /// <summary>The game ends in the middle of whatever it does. The next one has only what was saved.</summary>
    private void Restart()
    {
        string saves = world.Device.DataFolder;
        world = new World(RealGame.Tiny) { Slips = [], Preferences = world.Preferences };
        world.Device.DataFolder = saves;
        he = new Visitor(world) { Heard = he.Heard };
        world.Add(world.Content.Load("Launch"));
        Arrive(seed: 1);
    }

    private void Solve(LevelData data, string outcome)
    {
        Playthrough run = Playthrough.Find(world.Content, $"Level{data.level}", outcome);
        Shortcut.Give(run.Given.Where(given => !IsHiddenInLevels(given)));
        GoTo(data, run.Seed ?? 1);
        if (data.stage == Config.HeaderHintPopupLevel && outcome == "won")
        {
            world.Run(60);
            Assert.Equal(1, Popup.NumActive);
            Popup.CloseAll();
        }

        PlayUntilItWorks(run);
    }

    /// <summary>Where he misses, he begins the level anew.</summary>
    private void PlayUntilItWorks(Playthrough run)
    {
        for (int tries = 1; he.Play(run) is { } mistake; tries++)
        {
            Assert.True(tries < 5, mistake);
            played = Visitor.Level;
            GameManager.Instance.ReloadScene("Game");
            WaitForNewLevel(run.Seed ?? 1);
        }

        played = Visitor.Level;
    }

    /// <summary>Next must lead to the following stage unless a chapter begins there. All others he chooses on the map.</summary>
    private void GoTo(LevelData data, int seed)
    {
        bool isNext = played is null || (data.IsWorldMapStage && data.LockId == 0 && !User.IsCleared(data.stage)
            && data.stage == played.data.stage + 1 && LevelMaster.Instance.GetNextLevel(played.data)?.level == data.level);
        Arrive(seed);
        if (!isNext && (Visitor.Map is not null || Visitor.Level!.data.level != data.level))
        {
            Visit(data, seed);
        }

        Assert.Equal((data.level, null), (Visitor.Level?.data.level, Visitor.Map));
    }

    private void Visit(LevelData data, int seed)
    {
        Choose(data);
        played = Visitor.Level;
        WaitForNewLevel(seed);
    }

    private void OpenMap()
    {
        if (Visitor.Map is null)
        {
            he.Press(Header.mapButton);
            he.WaitUntil(() => Visitor.Map is not null, "the map");
        }

        world.RunSeconds(0.5f);
        he.HearNews();
        Assert.Equal(User.NumStar >= 55, Fair is { Object.Active: true, lockImage.Active: false });
    }

    /// <summary>Notes what the map shows of season 3 and whether its button lets him into the bonus map, and returns to the stage map.</summary>
    private void VisitFair()
    {
        Arrive(seed: 1);
        OpenMap();
        bool isSeen = Visitor.Map!.currentSeason == 3 || Visitor.Map.Object.FindBelow("Turn") is { ActiveInScene: true };
        season3Visits.Add(
            $"{User.NumStar} stars: {(User.IsUnlocked(FirstOfSeason3) ? "open" : "closed")}, {(isSeen ? "seen" : "unseen")}, {NewsOfSeason3} news");
        he.Press(Fair.Object);
        he.WaitUntil(() => world.Find<BonusMap>() is not null || world.Find<MessagePopup>() is not null, "the bonus map or a refusal");
        BonusMap? fair = world.Find<BonusMap>();
        fairVisits.Add($"{User.NumStar} stars: {(fair is null ? "refused" : "let in")}");
        if (fair is not null)
        {
            he.Press(fair.Object.FindBelow("Close")!);
            he.WaitUntil(() => Visitor.Map is not null, "the map");
        }
    }

    private void Choose(LevelData data)
    {
        OpenMap();
        bool isOutOfReach = !User.IsUnlocked(data.stage) || (PlaceOnPath(data) > SEASON2_FINAL_STAGE && !User.IsShowUnlockSeason3Popup);
        if (isOutOfReach && IsAnyMissingUpTo(PlaceOnPath(data))) // nobody could get there yet, but the level is played all the same
        {
            User.SetShowUnlockSeason3Popup(true); // or the map of the earlier seasons opens over a level that is solved on its own map
            User.SetCurrentLevel(data.level);
            GameManager.Instance.SwitchScene("Game");
        }
        else
        {
            he.Press(he.Find(data).button);
        }
    }

    /// <summary>Sees where the last button has led: to a level or to the map, perhaps through the credits.</summary>
    private void Arrive(int seed) => he.WaitUntil(
        () =>
        {
            if ((world.Find<Credit>() ?? world.Find<EndRoll>() ?? (SceneComponent?)world.Find<StaffRollSeason3>()) is { } roll)
            {
                credits.Add(roll.GetType());
            }

            he.WatchCredits();
            return Visitor.Map is not null || IsNewLevel(seed);
        },
        "a level or the map");

    private void WaitForNewLevel(int seed) => he.WaitUntil(() => IsNewLevel(seed), "the level");

    /// <summary>Until it is there, chance is set back: it is dealt as in the studio, for which its runs were written.</summary>
    private bool IsNewLevel(int seed)
    {
        bool isThere = Visitor.Level is { } level && !ReferenceEquals(level, played);
        world.Random = isThere ? world.Random : new Chance(seed);
        return isThere;
    }
}
