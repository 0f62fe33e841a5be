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

    /// <summary>After every so many stages he quits the game.</summary>
    private const int Sitting = 40;

    /// <summary>The friends, by the numbers of their tales, in the order in which he visits them.</summary>
    private static readonly int[] friends = [5, 2, 6, 1, 4, 3];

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
    public void He_plays_it_all()
    {
        world.Add(world.Content.Load("Launch"));
        Arrive(seed: 1);
        Assert.Equal(1, Visitor.Level?.data.stage);
        PlaySeason(1, SEASON1_FINAL_STAGE, typeof(Credit));
        Assert.Equal(Levels.Count(data => data.IsStar && data.stage <= SEASON1_FINAL_STAGE), User.NumStar);
        Assert.All(Levels, data => Assert.Equal(data.IsBonusLevel && data.PrevStage <= SEASON1_FINAL_STAGE, data.IsBonusLevel && User.IsCleared(data.stage)));
        PlaySeason(SEASON1_FINAL_STAGE + 1, SEASON2_FINAL_STAGE, typeof(EndRoll));
        Assert.Equal(LevelMaster.Instance.db.NumTotalStar, User.NumStar);
        Assert.Equal(["54 stars: refused", "55 stars: let in"], fairVisits);
        Assert.Equal(["54 stars: closed, unseen, 0 news", "55 stars: open, seen, 1 news"], season3Visits);
        PlaySeason(FirstOfSeason3, SEASON3_FINAL_STAGE, typeof(StaffRollSeason3));
        Assert.Equal([172, 179, 190, 197, 214, 236, 247, 261, 268, 273, 298], announcedAreas);
        Assert.Equal([214, 217, 222, 227, 228, 229, 249, 251, 254, 255, 257, 258, 259, 260], fetchedFrom.Order());
        Assert.Equal(1, NewsOfSeason3);
        HearOfLabyrinth();
        Restart();
        LookBack();
    }

    private static int PlaceOnPath(LevelData data) => data.IsBonusLevel ? data.PrevStage : data.stage;

    /// <summary>The places at a gate that show a hint button, since he lacks their coin or fairy.</summary>
    private static List<Unit> Gaps() => Visitor.Level!.units.FindAll(unit => unit is Level258GoatCoin { IsCoin: false } or Level290Fairy { IsFairy: false });

    private void PlaySeason(int first, int last, Type ending)
    {
        LevelData[] levels = [.. Levels.Where(data => PlaceOnPath(data) >= first && PlaceOnPath(data) <= last && !data.IsSeason3_6SpStage).OrderBy(data => data.stage)];
        foreach (LevelData data in levels.Where(data => !data.IsBonusLevel))
        {
            if (data is { LockId: > 0, stage: > FirstOfSeason3 })
            {
                HearOfArea(data);
            }

            LevelData[] bonuses = [.. levels.Where(bonus => bonus.IsBonusLevel && bonus.PrevStage == data.stage)];
            Assert.DoesNotContain(bonuses, bonus => User.IsUnlocked(bonus.stage));
            if (data.stage == Season3_6SpecialStageDatabase.STAGE_BASE)
            {
                PlayTales(data);
            }
            else if (Playthrough.Find(world.Content, $"Level{data.level}", "won").Given.Count > 0)
            {
                FetchAllFor(data);
            }

            Solve(data, "won");
            Assert.True(User.IsCleared(data.stage), $"stage {data.stage}");
            Assert.All(bonuses, bonus => Assert.True(User.IsUnlocked(bonus.stage)));
            if (data.stage % Sitting == 0)
            {
                Restart();
                Assert.Equal(data.stage + 1, Visitor.Level?.data.stage);
            }
            else
            {
                he.Press(Header.completeButton);
            }
        }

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

    /// <summary>The lock of the Devil's Door waits for six friends. Each tale leads back to the map, where the door is marked.</summary>
    private void PlayTales(LevelData door)
    {
        Season3_6SpecialStageDatabase tales = LevelMaster.Instance.season3_6SpecialDb;
        Assert.DoesNotContain(tales.datas, tale => tale.IsUnlocked());
        GoTo(door, seed: 1);
        world.RunSeconds(1);
        foreach (int friend in friends)
        {
            Assert.True(tales.GetData(friend)!.IsUnlocked());
            foreach (int level in tales.GetData(friend)!.levels)
            {
                LevelData data = LevelMaster.Instance.db.GetLevelData(level)!;
                Solve(data, "won");
                Assert.True(User.IsCleared(data.stage), $"stage {data.stage}");
                he.Press(Header.completeButton);
            }

            Arrive(seed: 1);
            Assert.True(Visitor.Map?.GetStageChip(door.stage)?.IsSelected);
            Restart();
            Assert.Equal(door.stage, Visitor.Level?.data.stage);
        }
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
        played = null;
        world.Add(world.Content.Load("Launch"));
        Arrive(seed: 1);
    }

    private void Solve(LevelData data, string outcome)
    {
        Playthrough run = Playthrough.Find(world.Content, $"Level{data.level}", outcome);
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
        bool isNext = played is not null && data.IsWorldMapStage && data.LockId == 0 && !User.IsCleared(data.stage)
            && LevelMaster.Instance.GetNextLevel(played.data)?.level == data.level;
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

    /// <summary>After the last credits the map's button has news, and the shutter of the fourth stall is up.</summary>
    private void HearOfLabyrinth()
    {
        Arrive(seed: 1);
        OpenMap();
        Assert.True(Fair.newBadge.Active);
        he.Press(Fair.Object);
        he.WaitUntil(() => world.Find<MessagePopup>() is not null, "the news");
        world.RunSeconds(0.5f);
        MessagePopup news = world.Find<MessagePopup>()!;
        Assert.Contains(MessageManager.Instance.GetMessage(BonusGameController.TitleOf(BonusGame.Labyrinth)), news.messageText!.Text);
        he.Press(news.buttonOK!);
        he.Press(world.Find<BonusMap>()!.Object.FindBelow("Labyrinth")!);
        he.WaitUntil(() => world.Find<BonusOneStrokeMaze>() is not null, "the labyrinth");
    }

    /// <summary>Nothing is closed, new or missing on the map.</summary>
    private void LookBack()
    {
        OpenMap();
        Assert.False(Fair.newBadge.Active);
        Assert.Equal($"{User.NumStar}/{LevelMaster.Instance.db.NumTotalStar}", Visitor.Map!.textNumStar.Text);
        foreach (LevelData data in Levels.OrderBy(PlaceOnPath))
        {
            StageChip chip = he.Find(data);
            Assert.Equal((data, false, true), (chip.data, chip.lockOverlay.Active, chip.button.Interactable));
            Assert.Equal((false, data.IsBonusLevel), (chip.badge.Active, chip.checkMark.Active));
            Assert.Equal((data.IsStar, data.IsStar), (chip.starObject.ActiveInScene, chip.starBody.ActiveInScene));
            Assert.Equal(data.IsGoatCoin || data.IsFairy ? 1 : 0, chip.Object.GetAllBelow<StageMapGoatCoin>().Count(mark => mark.coin.ActiveInScene));
            if (data.IsSeason3_6SpStage)
            {
                StageMapSeason3_6Special tale = world.Find<StageMapSeason3_6Special>()!;
                Assert.True(tale.specialStageChip.iconOn.ActiveInScene);
                he.Press(tale.Object.FindBelow("Close")!);
                world.RunSeconds(0.5f);
            }
        }
    }

    private void Choose(LevelData data)
    {
        OpenMap();
        he.Press(he.Find(data).button);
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
