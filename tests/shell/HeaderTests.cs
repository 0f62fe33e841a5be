/*
 * Puts a bare level under the game's real header and checks what the header shows, permits and
 * opens. Start loads the game scene and adds the level, and it has to run before Header or the
 * level field is used. From there a test calls the header's handlers or taps on the screen, lets
 * time pass and reads the header, the popups and the player's record. Settings that the header
 * reads while it is being built are made before Start.
 */
using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>Plays empty levels under the header of the game.</summary>
public sealed class HeaderTests
{
    private readonly World world = RealGame.Backstage();
    private readonly LevelDatabase db;
    /// <summary>
    /// Start fills this field, and it keeps pointing at the same object after the game has removed
    /// that level.
    /// </summary>
    private Level level = null!;

    public HeaderTests()
    {
        db = LevelMaster.Instance.db;
        Config.Init();
        User.Instance.InitData();
    }

    /// <summary>
    /// Looked up at each use, because the game scene is added by Start and not by the constructor.
    /// </summary>
    private static UIManager Header => UIManager.Instance;

    /// <summary>0 opens the map, and -1 the map with the companions' tales.</summary>
    [Theory]
    [InlineData(10, 13, 11)]
    [InlineData(26, 13, 28)]
    [InlineData(70, 13, null)]
    [InlineData(88, 7, 0)]
    [InlineData(88, 8, 94)]
    [InlineData(279, 24, 0)]
    [InlineData(279, 25, 321)]
    [InlineData(282, 25, -1)]
    [InlineData(311, 25, 334)]
    [InlineData(1001, 13, 3)]
    public void Next_leads_on_or_to_the_map_if_it_has_news(int stage, int announcedArea, int? expected)
    {
        Start(stage);
        // Gives the bonus stage 1001 a place to lead to: its row expects 3.
        User.Instance.UnlockStage(3);
        // The last announced area decides whether the map has news. After stage 88, area 7 leads
        // to the map, while area 8 lets the player go straight on to level 94.
        User.Instance.SetUnlockMessageId(announcedArea);
        // 500 is a marker that no row expects as a goal. If it is still there after the press, the
        // button has chosen no new level, which the rows write as null.
        User.Instance.currentLevel = 500;
        Header.OnPressNextButton();
        Assert.Equal(expected ?? 500, User.Instance.currentLevel);
    }

    [Theory]
    [InlineData(10, false, false, "skip, x -135")]
    [InlineData(10, true, false, "covered skip, x -135")]
    [InlineData(10, false, true, "star panel, x -80")]
    [InlineData(70, false, false, "x -135")]
    [InlineData(156, false, false, "x -135")]
    [InlineData(279, false, false, "x -135")]
    [InlineData(311, false, false, "x -135")]
    [InlineData(312, false, false, "x -135")]
    [InlineData(1001, false, false, "x -135")]
    public void The_header_offers_what_helps_in_this_stage(int stage, bool isCleared, bool isStar, string expected)
    {
        // Set before Start, so that the header already finds the stage cleared when it is built.
        User.Instance.GetUserLevelData(stage).isCleared = isCleared;
        Start(stage, isStar);
        // The button has three states: gone, usable, or visible but covered because the stage is
        // already cleared. In a stage with a star the panel takes its place and the menu moves
        // from -135 to -80.
        string skip = Header.skipButton.Object.Active ? Header.skipButton.Interactable ? "skip, " : "covered skip, " : "";
        string star = Header.starPanel.Object.Active ? "star panel, " : "";
        Assert.Equal(expected, $"{skip}{star}x {Header.menuButtonRect.Area.AnchoredPosition.X}");
        Assert.Equal(isCleared, Header.skipButtonCover.Active);
    }

    /// <summary>The second hint waits for the first one and then has half a minute of its own.</summary>
    [Fact]
    public void Hint_buttons_pulse_when_the_player_has_been_stuck_for_a_while()
    {
        Start(10);
        Assert.Equal("1- --", Look(29.9f));
        // 29.9 and 0.2 seconds cross the limit of 30, and the first button begins to pulse.
        Assert.Equal("1* --", Look(0.2f));
        User.Instance.UseHint(10, 1);
        Header.RefreshView();
        Assert.Equal("ok 2-", Look(29.8f));
        level.Pause();
        Assert.Equal("ok 2-", Look(5));
        level.Resume();
        // The pause of 5 seconds does not count: 29.8 + 0.4 passes the 30 seconds that began with
        // the first hint.
        Assert.Equal("ok 2*", Look(0.4f));
        Header.StopHintButtonBlink();
        Header.RefreshView();
        // Once stopped, the pulse does not return, even after another full wait.
        Assert.Equal("ok 2-", Look(31));

        // Lets time pass and then writes a word for each button: ok for a used hint, -- for a
        // locked one, otherwise its number with * while it pulses and - while it does not.
        string Look(float seconds)
        {
            world.RunSeconds(seconds);
            return string.Join(' ', Header.hintButtons.Select(hint =>
                hint.checkMark.Active ? "ok" : hint.button.Interactable ? $"{hint.id}{(hint.blinker.Object.Active ? '*' : '-')}" : "--"));
        }
    }

    [Theory]
    [InlineData(1, "Free 0, Free 0")]
    [InlineData(2, "20 20, 30 30")]
    public void Hints_have_a_price_but_in_the_first_stage(int stage, string expected)
    {
        Start(stage);
        // Both the label and the amount to be charged are compared, since a label of Free must go
        // with a price of 0.
        Assert.Equal(expected, string.Join(", ", Header.hintButtons.Select(hint => $"{hint.textPrice.Text} {hint.price}")));
    }

    /// <summary>Only the map opens while the level plays a scene, and nothing while the player drags something.</summary>
    [Fact]
    public void Buttons_wait_until_the_player_could_touch_the_level()
    {
        Start(10);
        level.SetInputState(false);
        PressAll();
        world.RunSeconds(0.3f);
        Assert.IsType<StageMap>(Assert.Single(Popup.ActiveList));
        Popup.ActiveList[0].Hide();
        world.RunSeconds(0.3f);
        // Closing the map sets the level and the clock going again, though input is still blocked.
        Assert.Equal((false, 1), (level.IsPausing, world.TimeScale));

        level.SetInputState(true);
        // A drag needs a Unit, which is why Start puts one on the level.
        level.ForceStartDrag(level.Object.Get<Unit>()!);
        PressAll();
        world.RunSeconds(0.3f);
        Assert.Equal((0, false), (Popup.NumActive, level.IsPausing));

        // The level select button comes last, so a dialog it opens cannot be what stops the
        // others.
        static void PressAll()
        {
            Header.OnPressHintButton(1);
            Header.OnPressStarHintButton();
            Header.OnPressSkipButton();
            Header.OnPressHeader();
            Header.OnPressGemButton();
            Header.OnPressLevelSelectButton();
        }
    }

    /// <summary>What is seen one second after the end.</summary>
    [Theory]
    [InlineData(10, false, null, "banner next")]
    [InlineData(10, false, 88, "headline next share")]
    [InlineData(70, false, 88, "headline next")]
    [InlineData(1001, false, null, "banner reward")]
    [InlineData(1001, true, null, "banner done")]
    public void A_solved_level_shows_the_way_on(int stage, bool isCleared, int? headline, string expected)
    {
        Start(stage);
        User.Instance.GetUserLevelData(stage).isCleared = isCleared;
        if (headline is { } message)
        {
            level.CompleteSpecial(message);
        }
        else
        {
            level.Complete();
        }

        // Right after the win the next button must not react yet, or a tap meant for the level
        // would skip the celebration.
        Assert.False(Header.completeButton is { Object.ActiveInScene: true, IsInteractable: true });
        world.RunSeconds(1);
        (string, SceneObject)[] parts =
        [
            ("banner", Header.victoryCanvas.Object), ("headline", Header.victoryWithMessage), ("next", Header.completeButton.Object),
            ("reward", Header.bonusPopup.Object), ("done", Header.checkButton), ("share", Header.shareButton.Object), ("menu", Header.menuButtons),
        ];
        // The text follows the order of the array. The menu is in the array but in no expected
        // text, so it has to be hidden in all rows.
        Assert.Equal(expected, string.Join(' ', parts.Where(part => part.Item2.ActiveInScene).Select(part => part.Item1)));
        Assert.True(Header.completeButton.Interactable);
    }

    [Fact]
    public void The_reward_of_a_bonus_stage_comes_after_the_banner_and_cannot_be_left_behind()
    {
        Start(1001);
        level.Complete();
        SceneObject banner = Header.victoryCanvas.Object.FindBelow("VictoryBanner")!;
        SceneObject panel = Header.bonusPopup.Object.FindBelow("Panel")!;
        world.RunSeconds(1);
        Assert.Equal((true, false), (banner.ActiveInScene, panel.ActiveInScene));
        // The replay button lies under a dimming layer that catches the finger, so the player
        // cannot start anew before the reward is paid.
        Assert.Equal("Dimming", world.EventSystem.Pick(Header.replayButton.Transform.Position.AsVector2())?.Name);
        world.RunSeconds(3);
        Assert.Equal((false, true), (banner.ActiveInScene, panel.ActiveInScene));
    }

    /// <summary>He comes from a dialog, behind which the level stands still.</summary>
    [Fact]
    public void A_player_who_takes_the_star_goes_to_the_map()
    {
        Start(10, isStar: true);
        Assert.False(Header.starPanel.star.Active);
        level.Pause();
        level.ForceAquireStar();
        // The level was paused by the dialog, but the clock must run again for the star's popup to
        // play.
        Assert.Equal((true, true, 1), (Header.starPanel.star.Active, Header.findStarPopup.Object.Active, world.TimeScale));
        Header.findStarPopup.OnPressMapButton();
        world.RunSeconds(0.3f);
        StageMap map = Assert.IsType<StageMap>(Assert.Single(Popup.ActiveList));
        // The field still holds a reference, so this is true only because a removed level compares
        // equal to null. A plain null check on the reference would fail.
        Assert.True(level == null);
        world.Device.ReleaseBack();
        world.RunSeconds(0.1f);
        // With the level gone there is nothing to return to, so the back key must leave the map
        // open.
        Assert.True(map.Object.Active);
    }

    [Fact]
    public void A_found_star_flies_onto_the_ribbon()
    {
        Start(10, isStar: true);
        SceneObject star = world.Content.Load("Star").Clone(level.Object);
        star.Active = true;
        SceneObject found = star.FindBelow("Picture")!;
        Header.findStarPopup.Show(found.Get<Platform.Draw.SpriteRenderer>());
        world.RunSeconds(1);
        SceneObject pinned = Header.findStarPopup.star;
        // The star in the level disappears and the one on the ribbon takes over, in the upper
        // quarter of the screen.
        Assert.Equal((false, true), (found.Active, pinned.ActiveInScene));
        Assert.InRange(pinned.Transform.Position.Y, 0.75f * world.ScreenSize.Y, 0.9f * world.ScreenSize.Y);
    }

    [Fact]
    public void A_failure_is_seen_for_a_second()
    {
        Start(10);
        int calls = 0;
        level.Failed(() => calls++);
        world.RunSeconds(0.9f);
        // The callback waits for the sign to go: at 0.9 seconds the sign is still up and growing,
        // at 1.1 it is gone and the callback has run once.
        Assert.Equal((true, 0), (Header.failed.Active, calls));
        Assert.InRange(Header.failed.Transform.LocalScale.X, 1.15f, 1.2f);
        world.RunSeconds(0.2f);
        Assert.Equal((false, 1), (Header.failed.Active, calls));
    }

    /// <summary>The star's dialog has a button of the same name.</summary>
    [Fact]
    public void The_map_cannot_be_opened_while_a_level_fails()
    {
        Start(10);
        world.RunSeconds(1);
        level.FailAndReloadLevel();
        // Tap waits 0.7 seconds after the release, which is still within the second that a failure
        // is shown.
        Tap("Top/Map");
        Assert.Equal((0, false), (Popup.NumActive, level.IsPausing));
    }

    [Theory]
    [InlineData(false, "Retry", "anew")]
    [InlineData(true, "Replay", "anew")]
    [InlineData(true, "Top/Map", "StageMap")]
    [InlineData(false, "Settings", "SettingPopup")]
    [InlineData(true, "Settings", "SettingPopup")]
    public void The_header_leads_out_of_a_level_and_back(bool isWon, string button, string expected)
    {
        Start(10);
        // Start leaves 0 here, but beginning anew reads this number to find the level to load.
        User.Instance.currentLevel = 10;
        if (isWon)
        {
            level.Complete();
        }

        world.RunSeconds(1);
        Tap(button);
        if (expected == "anew")
        {
            Assert.True(level == null);
            Assert.Equal(("Level10", false), (GameController.Instance.level.Object.Name, GameController.Instance.level.IsFinished));
            return;
        }

        Assert.Equal((expected, 0), (Assert.Single(Popup.ActiveList).GetType().Name, world.TimeScale));
        Popup.ActiveList[0].Hide();
        world.RunSeconds(0.3f);
        // Closing the dialog restarts the clock in both cases, but a level that is already won
        // keeps its input blocked.
        Assert.Equal((1, isWon), (world.TimeScale, level.disableInput));
        Assert.False(Header.debugButton.Active);
    }

    /// <summary>Whoever does not wait for the joke after the last move has won all the same.</summary>
    [Theory]
    [InlineData("Level1", "begins anew")]
    [InlineData("Level1", "goes by the map")]
    [InlineData("Level1", "quits")]
    [InlineData("Level27", "begins anew")]
    public void A_win_is_kept_when_the_player_leaves_its_ending(string scene, string how)
    {
        World game = RealGame.Open(scene);
        ScriptedPlayer player = Playthrough.Find(game.Content, scene, "won").Continue(game);
        // Plays the recorded solution until input has been blocked for 30 frames in a row. A
        // shorter block in the middle of the level sets the count back to 0.
        for (int calm = 0; calm < 30; calm = GameController.Instance.level.disableInput ? calm + 1 : 0)
        {
            player.Step();
            game.Frame();
        }

        Level won = GameController.Instance.level;
        int stage = won.data.stage;
        // The last move is made but the win is not recorded yet, so the record has to be made by
        // the act of leaving.
        Assert.False(User.Instance.IsCleared(stage));
        switch (how)
        {
            case "begins anew":
                game.Click("Retry");
                break;
            case "goes by the map":
                game.Click("Map");
                Visitor.Map!.GetStageChip(1)!.OnButtonPressed();
                game.RunSeconds(1);
                break;
            default:
                GameManager.Instance.TakeLeave();
                break;
        }

        // Beginning anew and choosing a stage on the map remove the old level, which then equals
        // null. Quitting records the win while the level is still there.
        Assert.Equal((true, how == "quits"), (User.Instance.IsCleared(stage), won != null));
    }

    /// <summary>A finger on the copy's gem reaches the level, and once the copy has dropped in, that gem lies where the real one did.</summary>
    [Fact]
    public void A_level_can_stand_in_for_the_header()
    {
        Start(10);
        world.RunSeconds(1);
        Vector3 real = Header.Object.FindBelow("Gems")!.FindBelow("Gem")!.Transform.Position;
        Vector2 pixel = new(real.X, real.Y);
        Assert.NotNull(world.EventSystem.Pick(pixel));
        SceneObject copy = world.Content.Load("HeaderCopy").Clone(level.Object);
        world.RunSeconds(1);
        // The copy lives in the level's space, so the camera has to convert its place to pixels
        // before the two can be compared.
        Assert.InRange(Vector2.Distance(pixel, world.Camera.WorldToScreen(copy.FindBelow("Gem")!.Transform.Position)), 0, 1);
        world.Run(1);
        // Before the copy came, the real gem caught a touch here. Now nothing of the header may do
        // so.
        Assert.Null(world.EventSystem.Pick(pixel));
        LevelInfo info = copy.Get<HeaderCopy>()!.levelInfo;
        Assert.Equal(("Stage 10", Header.levelInfo.textTitle.Text), (info.textLv.Text, info.textTitle.Text));
        Assert.Single(info.pins, pin => pin.Active);
    }

    [Fact]
    public void The_ribbon_leaves_the_picture_after_its_fanfare()
    {
        Start(10);
        level.Complete();
        SceneObject ribbon = Header.victoryCanvas.Object.FindBelow("VictoryBanner")!;
        world.RunSeconds(1.3f);
        Assert.True(ribbon.ActiveInScene);
        world.RunSeconds(1);
        Assert.False(ribbon.ActiveInScene);
    }

    /// <summary>
    /// Follows the path name by name from the header, so that Top/Map finds the right one of two
    /// buttons called Map. The finger stays down for two frames, and the wait afterwards lets
    /// popups and reloads finish.
    /// </summary>
    private void Tap(string path)
    {
        Vector3 place = path.Split('/').Aggregate(Header.Object, (thing, name) => thing.FindBelow(name)!).Transform.Position;
        world.Device.Press(1, new Vector2(place.X, place.Y));
        world.Run(2);
        world.Device.Release(1, new Vector2(place.X, place.Y));
        world.RunSeconds(0.7f);
    }

    private void Start(int stage, bool isStar = false)
    {
        // 0 stands for the map, so the level under test is the one added below.
        User.Instance.currentLevel = 0;
        world.Add(world.Content.Load("Game"));
        // The stage enters through this name alone, converted to its level number.
        SceneObject scene = new($"Level{db.GetLevelDataByStage(stage)!.level}");
        level = scene.Add<Level>();
        scene.Add<Unit>();
        if (isStar)
        {
            ((IPlayable)level).HideStar();
        }

        // Added last, when the components and the star are in place. The frame after it lets the
        // level and the header start.
        world.Add(scene);
        world.Frame();
    }
}
