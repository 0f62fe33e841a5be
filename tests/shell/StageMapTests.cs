/*
 * Drives the real game through a World and checks the stage map as a player meets it. Play writes
 * a player's progress into the User, and the tests then open a StageMap popup, or load the body of
 * a season alone, and act on it with simulated touches, a stick or direct calls. Open turns what
 * the map shows into one line of text, so that whole situations can be compared as strings.
 * Progress has to be set before the map is opened, and the world has to run on after an input
 * before its effect can be checked.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>Opens the map of the real game for players who are differently far.</summary>
public sealed class StageMapTests
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the game is already up when
    /// LevelMaster.Instance and User.Instance are read there. xUnit makes a new object of this
    /// class, and so a new world, for each test case.
    /// </summary>
    private readonly World world = RealGame.Backstage();
    private readonly LevelDatabase db;
    private readonly User user;

    public StageMapTests()
    {
        db = LevelMaster.Instance.db;
        user = User.Instance;
    }

    /// <summary>One thing at most is announced at a time, and nothing twice.</summary>
    /// <param name="player">Who opens the map.</param>
    /// <param name="solved">All stages up to this one are solved.</param>
    /// <param name="stars">How many stars he has found.</param>
    /// <param name="stage">Where he comes from; 0 if he has just started the game, -1 from the end of a tale.</param>
    /// <param name="first">What he sees: the seasons, the stages in sight, what is marked, and what comes up.</param>
    /// <param name="then">What he sees the next time.</param>
    [Theory]
    [InlineData("new", 0, 0, 1, "1-2: 1 to 9, marked 1", "1-2: 1 to 9, marked 1")]
    [InlineData("at the beginning", 7, 0, 8, "1-2: 4 to 12, marked 8", "1-2: 4 to 12, marked 8")]
    [InlineData("who comes back", 41, 0, 0, "1-2: 39 to 47, must choose", "1-2: 39 to 47, must choose")]
    [InlineData("who has freed the world", 70, 0, 70, "1-2: 65 to 73, marked 70, StageMapStarPopup", "1-2: 65 to 73, marked 70")]
    [InlineData("with his first stars", 70, 3, 70, "1-2: 68 to 76, marked 70 71, message 77", "1-2: 65 to 73, marked 70")]
    [InlineData("with a star too few", 103, 8, 103, "1-2: 98 to 106, marked 103", "1-2: 98 to 106, marked 103")]
    [InlineData("with just enough stars", 103, 9, 103, "1-2: 101 to 109, marked 103 104", "1-2: 98 to 106, marked 103")]
    [InlineData("who hears of new stars", 156, 26, 156, "1-2: 156 to 156, marked 156, StageMapStarPopup", "1-2: 153 to 156, marked 156")]
    [InlineData("before season 3", 156, 54, 156, "1-2: 153 to 156, marked 156", "1-2: 153 to 156, marked 156")]
    [InlineData("who may begin season 3", 156, 55, 156, "3: 157 to 165, marked 157, message 77, message 80", "1-2: 153 to 156, marked 156")]
    [InlineData("in season 3", 200, 60, 201, "3: 197 to 208, marked 201", "3: 197 to 208, marked 201")]
    [InlineData("in a tale", 279, 60, 286, "3: 298 to 306, marked 298 tale 3, StageMapSeason3_6Special", "3: 279 to 300, marked tale 3, StageMapSeason3_6Special")]
    [InlineData("at the end of a tale", 279, 60, -1, "3: 298 to 306, marked 279 298, must choose", "3: 276 to 279, marked 279, must choose")]
    [InlineData("who has done it all", 312, 66, 0, "3: 307 to 312, must choose", "3: 307 to 312, must choose")]
    public void The_map_shows_how_far_a_player_is(string player, int solved, int stars, int stage, string first, string then)
    {
        Play(solved, stars);
        // The same player opens the map twice without Play in between, so the second text shows
        // what the first visit has used up: with 3 stars after stage 70, message 77 and the mark
        // on 71 come only once.
        foreach (string expected in new[] { first, then })
        {
            // Where no stage has the number, the number itself becomes the level, so 0 and -1 can
            // reach the map unchanged. It is set again for each visit, because showing the map can
            // change currentLevel.
            user.currentLevel = db.GetLevelDataByStage(stage)?.level ?? stage;
            Assert.Equal($"{player}: {expected}", $"{player}: {Open()}");
        }
    }

    /// <summary>The map marks the first stage of the new season. Whoever closes it goes on with his level, also from its beginning.</summary>
    [Fact]
    public void The_news_of_season_3_move_nobody_out_of_his_level()
    {
        // With exactly the last stage of season 2 solved, Play leaves the news of season 3 untold,
        // since it counts them as heard only beyond that stage.
        Play(Common.SEASON2_FINAL_STAGE, Common.BONUSMAP_UNLOCK_STARNUM);
        user.currentLevel = 5;
        user.IsStarLevelSettingChanged = true; // on the map from which he has come
        world.Add(ResourceManager.Load("Game"));
        world.Run(2);
        UIManager.Instance.ShowMap(isShowCloseButton: true);
        Assert.Equal(db.GetLevelDataByStage(Common.SEASON2_FINAL_STAGE + 1)!.level, user.currentLevel);
        StageMap map = Visitor.Map!;
        new Visitor(world).HearNews();
        // Taken before the press: afterwards the level must be this same object, not one loaded
        // anew, and currentLevel must be 5 again.
        Level level = Visitor.Level!;
        map.OnPressCloseButton();
        world.RunSeconds(1);
        Assert.Equal((5, level), (user.currentLevel, Visitor.Level));
    }

    /// <summary>Whatever the tables say, everything on the map can be seen and touched.</summary>
    [Theory]
    [InlineData("StageMapSeason1-2", 22600)]
    [InlineData("StageMapSeason3", 22400)]
    public void Nothing_on_the_map_lies_on_anything_else(string season, float height)
    {
        Play(0, 0);
        IEnumerable<int> stages = LevelMaster.Instance.db.datas
            .Where(data => !data.IsSeason3_6SpStage && (data.IsSeason3Stage || data.IsSeason3BonusStage) == (season == "StageMapSeason3")).Select(data => data.stage);
        SceneObject body = world.Add(world.Content.Load(season));
        SceneObject signs = body.FindBelow("Signs")!;
        List<StageChip> chips = signs.GetAllBelow<StageChip>(hiddenToo: true);
        // Both lists are sorted and compared whole, so a stage without a chip, a stage with two
        // chips and a chip of the other season all fail.
        Assert.Equal(stages.Order(), chips.Select(chip => chip.data!.stage).Order());
        Assert.Equal(height, body.FindBelow("Map")!.Transform.Area.Size.Y);
        Assert.All(body.GetAllBelow<Image>(hiddenToo: true), image => Assert.True(image.Sprite is not null || image.Color != Color.White, $"{image} has no picture"));
        SceneObject[] things = [.. signs.Children.Where(thing => thing.Get<LuciferLevelMapTarget>() is null)];
        foreach ((int i, SceneObject thing) in things.Index())
        {
            (Vector2 place, Vector2 size) = Measure(thing);
            Assert.All(things.Skip(i + 1), other =>
            {
                // The distance of the centres less half of both sizes is the gap on each axis.
                // Things overlap only if both gaps are negative: two of 460 by 90 whose centres
                // are 300 and 100 apart have gaps of -160 and 10, and pass.
                Vector2 gap = Vector2.Abs(place - Measure(other).Place) - ((size + Measure(other).Size) / 2);
                Assert.True(gap.X >= 0 || gap.Y >= 0, $"{thing} lies on {other} at {place}");
            });
        }
    }

    /// <summary>Where he arrives he sees what he lacks, who waits there, and the way back.</summary>
    [Fact]
    public void A_player_with_too_few_stars_finds_out_of_season_3()
    {
        Play(156, 40);
        user.currentLevel = 0;
        StageMap map = Popup.Create<StageMap>("StageMap");
        map.Show();
        world.Find<StageMapSeason12>()!.OnPressSceneButton();
        world.Run(30);
        Assert.EndsWith("40</color>/55", Assert.Single(world.FindAll<StageChipLockSP>()).textStarNum.Text);
        Assert.True(world.Find<StageChipCharacterIcon>()!.mask.Active);
        Vector3 place = world.Find<StageMapSeason3>()!.textReturnLabel.Transform.Position;
        // The label has to lie on the screen, because a finger goes to its position next. Press
        // and release get a step each, so that the game sees both.
        Assert.InRange(place.Y, 0, world.ScreenSize.Y);
        world.Device.Press(1, new Vector2(place.X, place.Y));
        world.Run(1);
        world.Device.Release(1, new Vector2(place.X, place.Y));
        world.Run(30);
        Assert.Equal(2, map.currentSeason);
    }

    [Fact]
    public void Arrow_keys_and_gamepads_scroll_up_to_the_ends()
    {
        Play(40, 0);
        Popup.Create<StageMap>("StageMap").Show();
        Transform map = world.Find<StageMapBody>()!.map.Transform;
        float start = map.LocalPosition.Y;
        world.Device.Stick = new Vector2(0, 1);
        world.Run(60);
        Assert.InRange(map.LocalPosition.Y, start - 2500, start - 800);
        world.Device.Stick = new Vector2(0, -1);
        // Held far longer than the way back takes, so that the map runs against its end, where Y
        // is 0, and must stay there.
        world.Run(1000);
        Assert.Equal(0, map.LocalPosition.Y, 0.01f);
    }

    /// <summary>Whoever stops the flying map does not open the stage that happens to be there.</summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(3, 8)]
    public void A_finger_holds_the_gliding_map(float speed, int opened)
    {
        // With 7 stages solved, stage 8 is open and a tap on its chip can choose it. At speed 30
        // the touch only stops the map and the player stays at stage 1; at speed 3 it still counts
        // as a tap and chooses 8.
        Play(7, 0);
        StageMap map = Popup.Create<StageMap>("StageMap");
        map.Show();
        StageChip chip = map.GetStageChip(8)!;
        map.ScrollTo(chip);
        world.Run(1);
        world.Find<StageMapBody>()!.Get<ScrollView>()!.Speed = new Vector2(0, speed);
        // No step runs between setting the speed and pressing, so the finger comes down before the
        // chip can glide away from this place.
        Vector3 place = chip.Transform.Position;
        world.Device.Press(1, new Vector2(place.X, place.Y));
        world.Run(10);
        Assert.Equal(place, chip.Transform.Position);
        world.Device.Release(1, new Vector2(place.X, place.Y));
        world.Run(1);
        Assert.Equal(opened, db.GetLevelData(user.currentLevel)!.stage);
    }

    /// <summary>They are drawn behind the scenes, and found again by the next game.</summary>
    [Fact]
    public void Stages_show_what_happens_in_them()
    {
        World nextGame = new(world.Content);
        nextGame.Device.DataFolder = world.Device.DataFolder;
        List<DateTime> written = [];
        foreach (World game in new[] { world, nextGame })
        {
            game.Add(game.Content.Load("Framework"));
            User.Instance.InitData();
            StageMap map = Popup.Create<StageMap>("StageMap");
            map.Show();
            Studio.Stage.Draw(game).Dispose();
            Image image = map.GetStageChip(1)!.image;
            // The picture arrives some frames later, so each try runs one frame before it looks.
            // After 20 seconds the wait gives up and the test fails.
            Assert.True(SpinWait.SpinUntil(() => IsThere(game, image), 20_000));
            Assert.InRange(((Painting)image.Sprite!)[84, 40].A, 0.99f, 1);
            written.Add(File.GetLastWriteTimeUtc(Assert.Single(Directory.GetFiles(world.Device.DataFolder, "level1.png", SearchOption.AllDirectories))));
        }

        // The same time of writing shows that the second game used the file it found and did not
        // write it again.
        Assert.Equal(written[0], written[1]);

        static bool IsThere(World game, Image image)
        {
            game.Frame();
            return image.Sprite is not null;
        }
    }

    /// <summary>Near a free place a companion stays, elsewhere he can be taken again. Whoever looks at the level in between finds them where
    /// they were, and with the last one the map closes.</summary>
    [Fact]
    public void Companions_are_called_to_places_on_the_map()
    {
        world.Slips = null; // the level that stands in here has no sounds
        Play(307, 60);
        user.currentLevel = Common.LUCIFER_LEVEL;
        world.Add(new SceneObject("Game")).Add<GameController>().isDebugEdit = true;
        Gathering level = world.Add(new SceneObject("Level331")).Add<Gathering>();
        GameController.Instance.level = level;
        world.Run(2);
        ShowTales();
        // A drop counts up to 80 from the target: companion 1 misses at 81, companion 2 stays at
        // 80, and then companion 1 is refused even at 10, because the place is taken. So slot 0
        // holds id 2.
        Drag(0, 0, 81);
        Drag(1, 0, 80);
        Drag(0, 0, 10);
        Assert.Equal([2, 0, 0, 0, 0, 0], level.slotCharacterIds);
        world.Find<StageMapBody>()!.HideMap();
        world.Run(2);
        ShowTales();
        // Companion 1 goes to slot 1, as slot 0 is still taken from before. Dragging companion 2,
        // who already has his place, changes nothing, and 3 to 6 fill the rest, which gives 2, 1,
        // 3, 4, 5, 6. IsBack must be false before each drag, the last included.
        for (int i = 0; i < 6; i++)
        {
            Assert.False(level.IsBack);
            Drag(i, i == 0 ? 1 : i, 0);
        }

        Vector3 close = world.Find<StageMap>()!.closeButton.Transform.Position; // too late: the end has begun
        world.Device.Press(1, new Vector2(close.X, close.Y));
        world.Run(1);
        world.Device.Release(1, new Vector2(close.X, close.Y));
        world.Run(120);
        Assert.Equal([2, 1, 3, 4, 5, 6], level.slotCharacterIds);
        Assert.True(level.IsBack);
        Assert.Empty(Popup.ActiveList);

        void ShowTales()
        {
            Popup.Create<StageMap>("StageMap").Show();
            StageMapBody body = world.Find<StageMapBody>()!;
            body.ScrollTo(world.FindAll<Season3_6SpecialStageChip>()[1].Transform);
            world.Run(2);
        }

        // Here chip counts from 0 while the ids begin at 1, and target is an index into the
        // targets found. The drop point differs from the target in Y alone, so distance is the
        // whole way between them. Pressing, moving and releasing take a step each.
        void Drag(int chip, int target, float distance)
        {
            Vector3 from = world.FindAll<Season3_6SpecialStageChip>().Single(tale => tale.id == chip + 1).Transform.Position;
            Vector3 to = world.FindAll<LuciferLevelMapTarget>()[target].Transform.Position;
            world.Device.Press(1, new Vector2(from.X, from.Y));
            world.Run(1);
            world.Device.Move(1, new Vector2(to.X, to.Y - distance));
            world.Run(1);
            world.Device.Release(1, new Vector2(to.X, to.Y - distance));
            world.Run(1);
        }
    }

    /// <summary>Looks at the map, and closes it with everything that comes up over it.</summary>
    private string Open()
    {
        StageMap map = Popup.Create<StageMap>("StageMap");
        world.TimeScale = 0; // a level waits behind it
        map.Show();
        world.Run(2);
        StageMapBody body = world.Find<StageMapBody>()!;
        List<StageChip> chips = body.Object.GetAllBelow<StageChip>(hiddenToo: true);
        // A chip without data fails the pattern, and bonus stages do not count towards the range.
        // Min and Max throw on an empty array, so a map with no stage in sight fails too.
        int[] seen = [.. chips.Where(chip => chip is { IsCurrentInScreen: true, data.IsBonusLevel: false }).Select(chip => chip.data!.stage)];
        string marked = string.Join(' ', chips.Where(chip => chip.IsSelected).Select(chip => $"{chip.data!.stage}")
            .Concat(body.Object.GetAllBelow<Season3_6SpecialStageChip>(hiddenToo: true).Where(tale => tale.selector.Active).Select(tale => $"tale {tale.id}")));
        string text = (body is StageMapSeason3 ? "3" : "1-2") + $": {seen.Min()} to {seen.Max()}" + (marked == "" ? "" : $", marked {marked}")
            + (map.closeButton.Interactable ? "" : ", must choose");
        // Looks at every 20th of 240 frames, twelve times in all, which gives a popup time to come
        // up. Whatever lies on top of the map is named and hidden, so that the next can follow.
        // The map must stay in ActiveList meanwhile, as its last entry is read in each frame.
        for (int i = 0; i < 240; i++)
        {
            world.Frame();
            if (Popup.ActiveList[^1] is var popup && popup != map && i % 20 == 19)
            {
                // Only messages 77 and 80 are recognised by their text. Find gives 0 for others,
                // so an unexpected one appears as "message 0" and fails the comparison.
                text += popup is MessagePopup box ? $", message {Array.Find([77, 80], id => box.messageText!.Text == MessageManager.Instance.GetMessage(id))}" : $", {popup.GetType().Name}";
                popup.Hide();
                world.Run(15);
            }
        }

        Assert.Equal(0, world.TimeScale);
        map.HideNoSound();
        world.Run(1);
        return text;
    }

    /// <summary>Makes a player who has heard of all that he has been through.</summary>
    private void Play(int solved, int stars)
    {
        user.InitData();
        user.NumLaunchSeason2End = 1;
        foreach (LevelData data in db.datas)
        {
            UserLevelData record = user.GetUserLevelData(data.stage);
            // A bonus stage counts as the stage it follows. With 7 solved, stages 1 to 7 are
            // cleared and 8 is only unlocked; a bonus stage behind 7 is unlocked but not cleared,
            // and one behind 8 stays locked. With 279 solved, 298 is unlocked as well as the next
            // stage.
            int last = data.IsBonusLevel ? data.PrevStage : data.stage;
            record.isCleared = last <= solved && !data.IsBonusLevel && !data.IsSeason3_6SpStage;
            record.isUnlocked = last <= solved || (last == solved + 1 && !data.IsBonusLevel) || (solved == 279 && last == 298);
        }

        db.datas.Where(data => data.IsStar).Take(stars).ToList().ForEach(data => user.GetUserStarData(data.stage).isCleared = true);
        // The two star popups count as seen from 1 star and from 27 stars on, so a player with 26
        // still has the second before him.
        Common.SetFlag(Common.PLAYERPREF_IS_SHOW_STARPOPUP, stars > 0);
        Common.SetFlag(Common.PLAYERPREF_IS_SHOW_STARPOPUP2, stars > 26);
        user.SetShowUnlockSeason3Popup(solved > Common.SEASON2_FINAL_STAGE);
        user.SetShowUnlockBonusMapPopup(solved > Common.SEASON2_FINAL_STAGE);
        // For a player who has solved nothing the list is empty, and DefaultIfEmpty supplies a
        // value where Max alone would throw.
        user.SetUnlockMessageId(db.datas.Where(data => data.stage <= solved).Select(data => data.LockId).DefaultIfEmpty().Max());
    }

    private static (Vector2 Place, Vector2 Size) Measure(SceneObject thing)
    {
        // A thing whose area has no size counts as 460 by 90. The overlap test takes the position
        // as the middle of the thing.
        Area area = thing.Transform.Area;
        return (area.AnchoredPosition, area.Size == Vector2.Zero ? new Vector2(460, 90) : area.Size);
    }
}
