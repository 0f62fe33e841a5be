/*
 * Plays the start of the game, the change of scenes, the skipping of a level and the back key with
 * the small scenes written here, and checks which level runs after a number of frames. The tests
 * load Launch, which brings in the managers and leads to the first level, and then advance the
 * world with Run, whose frames last a sixtieth of a second. User, GameManager and GameController
 * are reached as singletons, so a scene with the managers has to be added before they are used.
 */
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>The way from one scene to the next, the first one included.</summary>
public sealed class LaunchTests : IDisposable
{
    /// <summary>
    /// Level and stage numbers differ on purpose: level 12 is stage 2 and level 72 is stage 70, so
    /// a mix-up of the two opens the wrong scene. Stage 71 has a LockId and stage 4 has a row but
    /// no scene.
    /// </summary>
    private readonly Files files = new(
        ("Managers.scene", """
            <object><InputManager/><SoundManager/><BackendManager/><CMPManager/><LevelMaster/><User/><GameManager fade="#Fade"/>
              <object name="Cover"><Canvas/><object name="Fade" anchor="Fill" hidden="true"><CanvasGroup/><Image/></object></object></object>
            """),
        ("Launch.scene", """<object><Launch/><object use="Managers"/></object>"""),
        ("Game.scene", "<object><GameController/><AndroidBackKeyHandler/></object>"),
        MessagePopupTests.Scene,
        ("Levels.tsv", "level\tstage\tLockId\n1\t1\t0\n12\t2\t0\n3\t3\t0\n4\t4\t0\n72\t70\t0\n71\t71\t7\n"),
        ("Level1.scene", "<object><Level/></object>"),
        ("Level12.scene", "<object><Level/></object>"),
        ("Level3.scene", "<object><Level/></object>"),
        ("Level72.scene", "<object><Level/></object>"),
        ("Level71.scene", "<object><Level/></object>"));

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>What was saved are stages: open ones, solved ones with a plus. Stage 4 has no scene yet.</summary>
    [Theory]
    [InlineData("", "Level1")]
    [InlineData("1", "Level1")]
    [InlineData("1+ 2", "Level12")]
    [InlineData("1+", "map")]
    [InlineData("1+ 2+ 3", "Level3")]
    [InlineData("1+ 2+ 3+", "map")]
    [InlineData("70", "Level72")]
    [InlineData("70+ 71", "map")]
    [InlineData("71+", "map")]
    public void The_game_begins_where_its_player_has_left_it(string saved, string expected)
    {
        World.Add(files.Content.Load("Managers"));
        // The saves come from a first world. "1+ 2" unlocks and clears stage 1, then unlocks stage
        // 2 and leaves it open; an empty text saves nothing, like a new player.
        foreach (string stage in saved.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            User.Instance.UnlockStage(int.Parse(stage.TrimEnd('+')));
            User.Instance.GetUserLevelData(int.Parse(stage.TrimEnd('+'))).isCleared = stage.EndsWith('+');
            User.Instance.SaveUserLevelData();
        }

        World next = new(files.Content);
        // The second world shares nothing with the first but content and data folder, so what it
        // knows of the player comes from the saves.
        next.Device.DataFolder = World.Device.DataFolder;
        next.Add(files.Content.Load("Launch"));
        next.Run(20);
        // A level's object bears the name of its scene. Without a level the player is on the map.
        Assert.Equal(expected, next.Find<Level>()?.Object.Name ?? "map");
        Assert.Equal(next.Find<Level>(), GameController.Instance.RunningLevel);
        Assert.Null(next.Find<Launch>());
    }

    /// <summary>Dark after 0.2 seconds, and light again half a second later, also from a pause.</summary>
    [Fact]
    public void One_scene_follows_the_other_in_the_dark()
    {
        World.Add(files.Content.Load("Launch"));
        World.Run(60);
        Level first = GameController.Instance.level;
        CanvasGroup fade = GameManager.Instance.fade;
        Assert.False(fade.Object.Active);
        // The pause comes first so that the check below can show that the time scale is back at 1
        // when it is dark.
        first.Pause();
        User.Instance.SetCurrentLevel(12);
        GameManager.Instance.SwitchScene("Game");
        // 12 frames are the 0.2 seconds: the light is out, but the old level is still there. Two
        // frames later it has been replaced.
        World.Run(12);
        Assert.Equal((1, 1, "Level1"), (World.TimeScale, fade.Alpha, GameController.Instance.level.Object.Name));
        World.Run(2);
        // The variable still refers to the old level, yet it equals null once that level is
        // destroyed.
        Assert.Equal((true, "Level12"), (first == null, GameController.Instance.level.Object.Name));
        World.Run(40);
        Assert.False(fade.Object.Active);

        GameManager.Instance.SwitchScene("Nowhere");
        // A missing scene is noticed while the frames run, not when the switch is asked for. The
        // old level has to stay, and the fade must not remain over it.
        Assert.Throws<FileNotFoundException>(() => World.Run(60));
        Assert.Equal((false, "Level12"), (fade.Object.Active, GameController.Instance.level.Object.Name));
        GameController.Instance.ReloadLevel();
        // A reload shows its fade at once, without a frame in between, in full and in white.
        Assert.Equal((1, Platform.Draw.Color.White), (fade.Alpha, fade.Get<Image>()!.Color));
        User.Instance.SetCurrentLevel(1);
        // This switch is asked for while the reload is still under way. In the end there may be
        // one level, not one from each.
        GameManager.Instance.SwitchScene("Game");
        World.Run(60);
        Assert.Equal(("Level1", false), (Assert.Single(World.FindAll<Level>()).Object.Name, fade.Object.Active));
    }

    /// <summary>The level stands still meanwhile.</summary>
    [Fact]
    public void A_skipped_level_leads_on()
    {
        World.Add(files.Content.Load("Launch"));
        World.Run(60);
        User.Instance.SetCurrentLevel(12);
        LevelSkipper skipper = World.Add(new SceneObject("Skipper")).Add<LevelSkipper>();
        skipper.fade = skipper.Object.Add<CanvasGroup>();
        skipper.StartSkip();
        World.Run(60);
        // The fade moves on although the time scale is 0, so it cannot depend on scaled time.
        // After 60 frames it is one sixtieth short of full, and the next scene has yet to come.
        Assert.Equal((0, 59 / 60f), (World.TimeScale, skipper.fade.Alpha));
        World.Run(20);
        Assert.Equal("Level12", GameController.Instance.level.Object.Name);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_level_waits_while_the_player_is_asked_whether_to_leave(bool leaves)
    {
        bool isOver = false;
        // Quitting only sets a flag here, so the test can go on and look at the level afterwards.
        World.Device.Quit = () => isOver = true;
        World.Add(files.Content.Load("Launch"));
        World.Run(60);
        World.Device.ReleaseBack();
        World.Run(20);
        MessagePopup question = Assert.Single(World.FindAll<MessagePopup>());
        Assert.True(GameController.Instance.level.IsPausing);
        (leaves ? question.OKButtonTapped : (Action)question.CancelButtonTapped)();
        World.Run(20);
        // Both answers end the pause and bring the time scale back to 1; they differ only in
        // whether the game quits.
        Assert.Equal((leaves, false, 1), (isOver, GameController.Instance.level.IsPausing, World.TimeScale));
    }

    /// <summary>Who presses the key in the last moment of a level is not heard; who is faster than the light is asked, and sees the question.</summary>
    [Theory]
    [InlineData(5, 0)]
    [InlineData(20, 1)]
    public void Nobody_can_stop_the_light_between_two_scenes(int frames, int questions)
    {
        World.Add(files.Content.Load("Launch"));
        World.Run(60);
        User.Instance.SetCurrentLevel(12);
        GameManager.Instance.SwitchScene("Game");
        // The levels change shortly after frame 12. So 5 frames are still in the old level, and 20
        // are in the new one while its light is coming back.
        World.Run(frames);
        World.Device.ReleaseBack();
        World.Run(60);
        // The fade must also end in the case where the question has paused the new level, or the
        // player would not see what he is asked.
        Assert.Equal((false, "Level12"), (GameManager.Instance.fade.Object.Active, GameController.Instance.level.Object.Name));
        Assert.Equal(questions, World.FindAll<MessagePopup>().Count);
        Assert.Equal(questions > 0, GameController.Instance.level.IsPausing);
    }
}
