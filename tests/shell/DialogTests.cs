/*
 * Opens dialogs over a running game, presses their buttons by calling the handlers directly and
 * checks what is left behind in the player's record, the sound, the clock and the list of active
 * popups. Tests that need a level call Play first, which writes the config, loads the player and
 * opens the game scene, in that order. Others create a popup from its path and show it at once.
 * Animations and delayed steps happen in frames, so a test has to run the world before it looks at
 * their results.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Quorvik.UI;
using SkiaSharp;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

/// <summary>Opens the dialogs of the game as the player does.</summary>
public sealed class DialogTests
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so no two cases share this field.
    /// </summary>
    private readonly World world = RealGame.Backstage();

    /// <summary>Behind a dialog time stands still.</summary>
    [Theory]
    [InlineData(false, "91 92 94 95 96 98 99 100 100")]
    [InlineData(true, "-950 -900 -850 -800 -750 -700 -650 -600 -550 -500 -450 -400 -350 -300 -250 -200 -150 -100 -50 0 0")]
    public void A_dialog_comes_in_frame_by_frame(bool isSliding, string expected)
    {
        // With the clock at 0 the popup must still move, so its animation cannot depend on scaled
        // time.
        world.TimeScale = 0;
        GemPopup popup = Popup.Create<GemPopup>(Common.GEM_POPUP_PATH);
        popup.popup.LocalPosition = Vector3.Zero;
        popup.IsSlidingAnim = isSliding;
        popup.Show();
        List<float> seen = [];
        // The number of samples comes from the expected text: 8 spaces make 9 values. Each is
        // taken before its frame, so the first one, 91 or -950, is what Show alone has left. The
        // doubled last value proves that the popup rests at its goal.
        for (int i = expected.Count(sign => sign == ' '); i >= 0; i--)
        {
            seen.Add(isSliding ? popup.popup.LocalPosition.Y : 100 * popup.popup.LocalScale.X);
            world.Frame();
        }

        Assert.Equal(expected, string.Join(' ', seen.Select(value => MathF.Round(value))));
    }

    /// <summary>
    /// The state of the music decides and the effects follow it: with music on and effects off, a
    /// press turns both off, and with music off and effects on, it turns both on.
    /// </summary>
    [Theory]
    [InlineData(false, false, true, true)]
    [InlineData(true, false, false, false)]
    [InlineData(false, true, true, true)]
    public void One_switch_turns_music_and_effects(bool isMusicOff, bool areEffectsOff, bool isMusicOffThen, bool areEffectsOffThen)
    {
        SoundManager.Instance.SetBGMMute(isMusicOff);
        SoundManager.Instance.SetSeMute(areEffectsOff);
        SettingPopup popup = Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH);
        popup.Show();
        popup.OnPressSoundButton();
        Assert.Equal((isMusicOffThen, areEffectsOffThen), (SoundManager.Instance.IsBGMMute(), SoundManager.Instance.IsSeMute()));
        Assert.Equal(isMusicOffThen ? "Screens/ToggleOff" : "Screens/ToggleOn", popup.soundButton.Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void The_switch_for_the_sound_and_the_M_key_know_of_each_other()
    {
        SettingPopup popup = Popup.Create<SettingPopup>(Common.SETTING_POPUP_PATH);
        popup.Show();
        world.Device.IsMuted = true;
        world.Run(1);
        Assert.Equal("Screens/ToggleOff", popup.soundButton.Get<Image>()!.Sprite!.Name);
        // The device was muted from outside, not by this button. The press must lift that silence
        // as well, or the switch would show sound where none is heard.
        popup.OnPressSoundButton();
        Assert.Equal((false, false), (world.Device.IsSilenced, SoundManager.Instance.IsBGMMute()));

        // Now the button mutes first and the device's own mute goes on and off afterwards.
        // Switching that one off must also clear what the button has set. Each change gets a frame
        // of its own to be noticed.
        popup.OnPressSoundButton();
        foreach (bool isMuted in new[] { true, false })
        {
            world.Device.IsMuted = isMuted;
            world.Run(1);
        }

        Assert.Equal((false, false), (SoundManager.Instance.IsBGMMute(), SoundManager.Instance.IsSeMute()));
    }

    [Theory]
    [InlineData(SocialShare.Type.Normal, "I solved stage 7!", "pride.")]
    [InlineData(SocialShare.Type.BonusGameTactics, "80 battles", "a seat.")]
    [InlineData(SocialShare.Type.Season3Complete, "The whole story", "a seat.")]
    public void A_player_shares_what_he_sees_and_what_he_has_reached(SocialShare.Type type, string start, string end)
    {
        (string text, string link) = ("", "");
        (world.Device.CopyText, world.Device.OpenLink) = (copied => text = copied, opened => link = opened);
        // The safe area leaves out a quarter of the screen's height, which fits the picture's 960
        // rows if the screen has 1280.
        world.Device.SafeArea = new Box(new Vector2(0, 0.25f), Vector2.One);
        world.Add(new SceneObject("Back")).Add<SpriteRenderer>().Color = new Color(0, 1, 0);
        SceneObject header = world.Add(new SceneObject("Header"));
        header.Transform.LocalScale = new Vector3(100);
        // The red header is scaled up to cover the green back. The green pixel checked at the end
        // therefore proves that the header was hidden when the picture was taken.
        header.Add<SpriteRenderer>().Color = new Color(1, 0, 0);
        SocialShare share = world.Add(world.Content.Load("SocialShare")).Get<SocialShare>()!;
        share.header = header;
        share.Share(7, type);
        // The header goes at once and must come back by itself: after 60 frames the note is up,
        // and after 200 the header is there again.
        Assert.False(header.Active);
        world.Run(60);
        Assert.True(share.savedNote.Active);
        world.Run(140);
        Assert.True(header.Active);
        Assert.StartsWith(start, text);
        Assert.EndsWith(end, text);
        using SKBitmap picture = SKBitmap.Decode(Path.Combine(new Uri(link).LocalPath, "SharedImage.png"));
        // The opened link is a file address of a folder, and the picture is read from there.
        Assert.Equal((720, 960, SKColors.Lime), (picture.Width, picture.Height, picture.GetPixel(360, 640)));
    }

    /// <summary>
    /// Without a config the first stage is free and hint 1 costs 20 elsewhere. IsFreeHintLevel1=-1
    /// takes the gift back, so hint 2 shows its price of 30, and HintPrice1 replaces the 20.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "", "Free")]
    [InlineData(1, 2, "", "Free")]
    [InlineData(1, 2, "IsFreeHintLevel1=-1", "30")]
    [InlineData(2, 1, "", "20")]
    [InlineData(2, 1, "HintPrice1=5", "5")]
    public void The_first_stage_gives_its_hints_away(int stage, int hint, string config, string expected)
    {
        Play(stage, config);
        UIManager.Instance.OnPressHintButton(hint);
        Assert.Equal(expected, world.Find<HintConfirmPopup>()!.textPrice.Text);
    }

    /// <summary>The level waits from the question to the end of the hint, and goes on once.</summary>
    [Fact]
    public void Who_says_no_plays_on_and_who_says_yes_reads_his_hint_first()
    {
        Level level = Play(1);
        // The record is fetched once and read again after later calls, so the test relies on it
        // being the live object and not a snapshot.
        UserLevelData record = User.Instance.GetUserLevelData(1);
        UIManager.Instance.OnPressHintButton(1);
        Assert.Equal((true, 0f), (level.IsPausing, world.TimeScale));
        // The back key has to count as a no: no hint is noted, and both the level and the clock
        // run again.
        world.Device.ReleaseBack();
        world.Run(2);
        Assert.Equal((false, 1f, 0, 0), (level.IsPausing, world.TimeScale, record.UseHintState, Popup.NumActive));

        UIManager.Instance.OnPressHintButton(1);
        world.Find<HintConfirmPopup>()!.OnPressYesButton();
        world.Run(20);
        // The hint is noted as used as soon as the player agrees, but the level stays paused while
        // its text is open. Closing that text lets the level go on.
        Assert.Equal((true, 1, 1), (level.IsPausing, record.UseHintState, Popup.NumActive));
        world.Find<MessagePopup>()!.OKButtonTapped();
        world.Run(20);
        Assert.Equal((false, false, 0), (level.IsPausing, level.disableInput, Popup.NumActive));
    }

    /// <summary>Where the player is after he has skipped a stage: in a level, on the map (0) or on the map with the companions' tales (-1).</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(70, 72)]
    [InlineData(171, 0)]
    [InlineData(282, -1)]
    [InlineData(312, 0)]
    public void A_skipped_stage_leads_on(int stage, int expected)
    {
        Play(stage);
        SkipPopup popup = Popup.Create<SkipPopup>("SkipPopup");
        // The callback is the way back into the level. Skipping must not take it, so calling it
        // fails the test.
        popup.Show(() => Assert.Fail("the level must not go on"));
        popup.OnPressSkipButton();
        // The expected number is a level, not a stage, and the two drift apart: stage 70 is
        // followed by level 72.
        Assert.Equal((expected, true), (User.Instance.currentLevel, User.Instance.GetUserLevelData(stage).IsSkipped));
    }

    /// <summary>Whoever takes the star stays where he is and can only go to the map.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_star_can_be_had_without_looking_for_it(bool isTaken)
    {
        Level level = Play(1);
        // The popup is opened without its button here, so the test pauses the level itself. Saying
        // no must undo this pause.
        level.Pause();
        UIManager.Instance.ShowStarHintPopup();
        StarHintPopup hint = world.Find<StarHintPopup>()!;
        Assert.True(hint.buttonGiveup.Interactable);
        hint.OnPressGiveupButton();
        StarGiveupPopup offer = world.Find<StarGiveupPopup>()!;
        if (isTaken)
        {
            offer.OnPressYesButton();
        }
        else
        {
            offer.Hide();
            // Refusing the offer leads back to the hint dialog beneath it, which must be closed on
            // its own before the level resumes.
            Assert.Equal([hint], Popup.ActiveList);
            hint.Hide();
        }

        // After taking the star the level stays paused although no popup is counted: FindStarPopup
        // is on screen but not in the active list.
        Assert.Equal((isTaken, isTaken, 0), (level.IsPausing, User.Instance.IsStarAquired(1), Popup.NumActive));
        Assert.Equal(isTaken, world.Find<FindStarPopup>() is not null);
    }

    /// <summary>The map begins anew only if its levels do.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Turning_a_switch_there_and_back_changes_nothing(int presses, bool isChanged)
    {
        StarInfoPopup popup = Popup.Create<StarInfoPopup>(Common.STARINFO_POPUP_PATH);
        popup.Show();
        for (int i = 0; i < presses; i++)
        {
            popup.OnPressSettings();
        }

        popup.Hide();
        // Both flags are read after Hide. One press leaves the setting changed. Two presses bring
        // it back to where it was, and then nothing may be reported as changed.
        Assert.Equal((isChanged, isChanged), (User.Instance.IsSetStarFoundLevelToNormal, User.Instance.IsStarLevelSettingChanged));
    }

    [Fact]
    public void A_bonus_stage_pays_once()
    {
        Play(1001);
        int gems = User.Instance.Gem;
        foreach (int _ in new int[2])
        {
            // A fresh popup is loaded in each round, so the second payment has to be refused by
            // the player's record and not by the state of the popup. The text still promises 20,
            // but the gems stay at the amount after the first round.
            BonusPopup reward = world.Add(world.Content.Load("BonusPopup")).Get<BonusPopup>()!;
            reward.Show();
            Assert.Equal("+20", reward.textBonus.Text);
            reward.OnPressReceiveButton();
            Assert.Equal((gems + 20, true, false), (User.Instance.Gem, User.Instance.IsCleared(1001), reward.Object.Active));
        }
    }

    [Fact]
    public void Another_language_shows_at_once()
    {
        Play(1);
        string title = UIManager.Instance.levelInfo.textTitle.Text;
        LanguageSettingPopup list = Popup.Create<LanguageSettingPopup>(Common.LANGUAGE_SETTING_POPUP_PATH);
        list.Show();
        // Exactly one language carries the check mark before the choice, and it is English.
        Assert.Equal([MessageManager.Language.en], list.languageButtons.Where(button => button.checkMark.Active).Select(button => button.language));
        list.languageButtons.Find(button => button.language == MessageManager.Language.de)!.OnPressButton();
        world.Run(60);
        Assert.NotEqual(title, UIManager.Instance.levelInfo.textTitle.Text);
        // The choice is stored as a number, 5 for German, and the list closes itself.
        Assert.Equal((5, 0), (world.Preferences.GetInt("LanguageSettings"), Popup.NumActive));
    }

    /// <summary>Coins and fairies hide in levels, but the player knows stages.</summary>
    [Theory]
    [InlineData(GoatCoinHintConfirmPopup.Type.GoatCoin, 236, "stage 214")]
    [InlineData(GoatCoinHintConfirmPopup.Type.Fairy, 271, "fairy")]
    public void A_hint_for_another_level_is_recorded_before_it_is_shown(GoatCoinHintConfirmPopup.Type type, int level, string expected)
    {
        Play(1).Pause();
        GoatCoinHintConfirmPopup popup = Popup.Create<GoatCoinHintConfirmPopup>("GoatCoinHintConfirmPopup");
        // Init has to come before Show, as it sets the level and the kind of hint that the message
        // speaks of. Level 236 appears in it as stage 214.
        popup.Init(level, type);
        popup.Show();
        Assert.Contains(expected, popup.textMessage.Text);
        (int, bool, bool)? seen = null;
        // The callback notes what is recorded at the moment it runs, which proves the order: first
        // the record, then the hint. If it is not called, seen stays null and the comparison
        // fails.
        popup.ShowHintPopup = shown => seen = (shown, User.Instance.IsGoatCoinHintUsed(level), User.Instance.IsFairyHintUsed(level));
        popup.OnPressYesButton();
        Assert.Equal((level, type == GoatCoinHintConfirmPopup.Type.GoatCoin, type == GoatCoinHintConfirmPopup.Type.Fairy), seen);
        Assert.True(GameController.Instance.level.IsPausing);
    }

    /// <summary>Opens the first level of the game, with its header, as if it were that stage.</summary>
    private Level Play(int stage, string config = "")
    {
        // The file is written even for an empty config, so that settings of an earlier call do not
        // linger. It must exist before Config.Init reads it.
        File.WriteAllText(Path.Combine(world.Device.DataFolder, "Config.txt"), config);
        Config.Init();
        User.Instance.InitData();
        world.Open(world.Content.Load("Game"));
        world.Run(2);
        Level level = GameController.Instance.level;
        // The scene on display stays the first level. Its data alone is exchanged, so prices,
        // skipping and stars behave as in the wanted stage.
        level.data = LevelMaster.Instance.db.GetLevelDataByStage(stage)!;
        // The player's position is kept as a level number, which can differ from the stage.
        User.Instance.currentLevel = level.data.level;
        return level;
    }
}
