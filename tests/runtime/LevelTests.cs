/*
 * Checks how a level hands touches to its things, and how it ends, sorts, hides a star and plays
 * sounds. Make writes a small game into Files, Open starts its level, and Play drives it by a
 * script of single words. Things write what happens to them into a list that the world owns, and
 * Heard joins that list for comparison. Most tests reach the level through
 * GameController.Instance, so a level has to be open before Play is called.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Input;
using Platform.Scene;
using Platform.Sounds;
using Quorvik.Engine;
using Tamsel;
using Xunit;

namespace Tests;

public sealed class LevelTests : IDisposable
{
    /// <summary>
    /// Make puts each game it builds in here, so a test need not dispose of it.
    /// </summary>
    private readonly List<IDisposable> open = [];

    public void Dispose() => open.ForEach(files => files.Dispose());

    /// <summary>Both lie under the finger; B comes later in the scene.</summary>
    [Theory]
    [InlineData("""<object name="A" use="Toy"/><object name="B" use="Toy"/>""", "B tap")]
    [InlineData("""<object name="A" use="Toy" order="1"/><object name="B" use="Toy"/>""", "A tap")]
    [InlineData("""<object name="A" use="Toy" layer="Overlay"/><object name="B" use="Toy" order="9"/>""", "A tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B"><Toy interaction="Touch"/><BoxCollider size="2 2"/><object order="9"><SpriteRenderer/></object></object>""", "B tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B"><Toy interaction="Touch"/><BoxCollider size="2 2"/></object>""", "A tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B" use="Toy"><Toy IsInactive="true"/></object>""", "A tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B" use="Toy"><Toy interaction="None"/></object>""", "A tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B" use="Toy" hidden="true"/>""", "A tap")]
    [InlineData("""<object name="A" use="Toy"/><object name="B" use="Toy"><Toy interaction="Drag"/></object>""", "B start, B move")]
    [InlineData("""<object name="A" use="Toy"/><object name="Buttons"><Canvas/><object name="Cover" anchor="Fill"><Image/></object></object>""", "")]
    public void A_touch_belongs_to_the_first_thing_that_wants_it(string things, string expected)
    {
        World world = Open(things);
        Play(world, "down");
        // Layer counts before order, and order before the place in the scene. A picture below the
        // thing lends it its order, while a thing without a picture lies behind. Things that are
        // hidden, inactive or without interaction let the touch through to A, but an image on a
        // canvas swallows it.
        Assert.Equal(expected, Heard(world));
    }

    /// <summary>
    /// A press gives start and move in the same frame. Lock and pause are independent: resuming
    /// does not lift a lock, unlocking does not lift a pause, and one resume undoes two pauses. A
    /// press made during either is lost, even if the finger stays down. A lock or a cancel breaks
    /// the drag off without an end, a pause leaves one. After a win unlocking has no effect.
    /// </summary>
    [Theory]
    [InlineData("down move up move", "start, move, move, end")]
    [InlineData("down lock move up unlock move", "start, move")]
    [InlineData("down pause resume move up", "start, move, end")]
    [InlineData("lock pause unlock down up resume down", "start, move")]
    [InlineData("pause lock resume down", "")]
    [InlineData("lock down unlock move up", "")]
    [InlineData("pause down up resume down move", "start, move, move")]
    [InlineData("pause pause resume down", "start, move")]
    [InlineData("lock pause resume down", "")]
    [InlineData("resume down", "")]
    [InlineData("down cancel move up", "start, move")]
    [InlineData("down cancel force move up", "start, move, start, move, end")]
    [InlineData("slip down move up down", "start, move, end, start, move")]
    [InlineData("down win unlock up down", "start, move")]
    [InlineData("lose down", "start, move")]
    public void A_drag_lasts_until_the_finger_leaves_or_may_do_nothing_more(string script, string expected)
    {
        World world = Open("""<object name="A" use="Toy"><Toy interaction="Drag"/></object>""");
        Play(world, script);
        Assert.Equal(expected, Heard(world).Replace("A ", ""));
    }

    [Fact]
    public void The_sea_is_not_heard_under_the_map()
    {
        World world = RealGame.Open("Level135");
        AudioSource sea = GameController.Instance.level.Get<AudioSource>()!;
        Assert.True(sea.IsPlaying);
        UIManager.Instance.ShowMap(isShowCloseButton: true);
        world.Run(1);
        Assert.False(sea.IsPlaying);
        world.Find<StageMap>()!.OnPressCloseButton();
        // The sound follows in the next frame, after the map has been opened or closed.
        world.Run(1);
        Assert.True(sea.IsPlaying);
    }

    /// <summary>The screen shows 10 x 16 units. The thing is 2 wide and 2 high, or turned to the left and 1 to its side.</summary>
    [Theory]
    [InlineData("", "4.5 7.5", "4 7")]
    [InlineData("", "-6 -8", "-4 -7")]
    [InlineData("", "3 3", "3 3")]
    [InlineData("""offset="1 0" """, "4 0", "3 0")]
    [InlineData("""offset="1 0" " """, "-6 0", "-5 0")]
    [InlineData("""size="12 2" """, "3 0", "1 0")]
    public void Things_stay_on_the_screen(string collider, string place, string expected)
    {
        // One row has an extra quote after its value. The replacement joins the two, so that the
        // markup can be read.
        World world = Open($"""<object name="A" use="Toy"><BoxCollider {collider.Replace("\" \"", "\"")}/></object>""");
        (world.ScreenSize, world.Camera.Size) = (new Vector2(500, 800), 8);
        Level level = GameController.Instance.level;
        // The screen and the camera were changed after the level had started, so it must measure
        // its edges again.
        level.UpdateScreenSize();
        Vector3 adjusted = level.AdjustPosition(level.units[0], Point(place));
        // The edges are 5 and 8 from the middle. A box 2 wide may go to 5 - 1 = 4, and with an
        // offset of 1 only to 3 on the right but to -5 on the left. A box 12 wide cannot fit: the
        // right edge asks for -1, the left for 1, and the left one wins.
        Assert.Equal(Point(expected), adjusted);
    }

    [Fact]
    public void Things_are_told_of_their_level_first_and_sorted_by_height_after_a_drag()
    {
        World world = Open("""
            <object name="Low" use="Toy" at="0 -5"/>
            <object name="Hidden" use="Toy" hidden="true" at="4 4"/>
            <object name="Fixed" use="Toy" at="4 8"><Toy FixedOrder="true"/></object>
            <object name="Sign" use="Toy" at="4 2"><object name="Text"><Canvas world="true"/></object></object>
            <object name="A" use="Toy"><Toy interaction="Drag"/></object>
            """, isQuiet: false);
        // Hidden things are told as well, in the order of the scene. Hence isQuiet is false here,
        // as the list would otherwise be emptied.
        Assert.Equal("Low init, Hidden init, Fixed init, Sign init, A init", Heard(world));
        Level level = GameController.Instance.level;
        Play(world, "down");
        Assert.Equal(100, level.draggingUnit!.sprite!.Order);
        // The level still has this thing in its list when the drag ends, and sorting must get past
        // it.
        level.units[0].Object.Destroy();
        Play(world, "up");
        // The destroyed thing is still first in the list and is skipped. Hidden and fixed things
        // keep 0. Sign is higher and comes first with 1, and as it has a canvas below it the next
        // number is left out, so A gets 3.
        Assert.Equal("Hidden 0, Fixed 0, Sign 1, A 3", string.Join(", ", level.units.Skip(1).Select(unit => $"{unit.Object} {unit.sprite!.Order}")));
    }

    [Theory]
    [InlineData("win lose", Outcome.Won)]
    [InlineData("win fail", Outcome.Won)]
    [InlineData("win star", Outcome.Won)]
    [InlineData("lose win", Outcome.Lost)]
    [InlineData("fail win", Outcome.Lost)]
    [InlineData("star win lose", Outcome.Star)]
    [InlineData("lock unlock", Outcome.Open)]
    public void What_is_decided_first_counts(string script, Outcome expected)
    {
        World world = Open("");
        Play(world, script);
        Assert.Equal(expected, world.Find<IPlayable>()!.Outcome);
        // Only a win marks the stage as cleared. A star found first does not, even if a win is
        // called afterwards.
        Assert.Equal(expected == Outcome.Won, User.Instance.IsCleared(5));
    }

    /// <summary>Stage 5 hides a star. It can be looked for when stage 70 is solved.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("season", true)]
    [InlineData("season found", true)]
    [InlineData("season found normal", false)]
    [InlineData("season normal", true)]
    [InlineData("wanted", true)]
    public void A_star_is_hidden_when_the_player_may_look_for_it(string before, bool expected)
    {
        Files files = Make("""<object name="Star"><Star/><SpriteRenderer/></object>""");
        World world = files.World;
        // User.Instance is needed before the level exists, so the managers are loaded by hand and
        // Open is not used.
        world.Add(files.Content.Load("Rehearsal"));
        User user = User.Instance;
        user.GetUserLevelData(70).isCleared = before.Contains("season");
        user.GetUserStarData(5).isCleared = before.Contains("found");
        // The switch to normal matters only for a star that has been found. One still missing is
        // hidden all the same.
        user.SetStarFoundLevelToNormal(before.Contains("normal"));
        SceneObject scene = files.Content.Load("Level5");
        if (before == "wanted")
        {
            ((IPlayable)scene.Get<Level>()!).HideStar();
        }

        // The level decides about its star when it enters the world, so the user data and HideStar
        // must come before this.
        world.Add(scene);
        world.Frame();
        Assert.Equal((expected, expected), (scene.Get<Level>()!.IsStarMode, scene.FindBelow("Star")!.Active));
        Assert.Equal(expected, user.GetUserStarData(5).isLaunched);
        // A start counts either for the star or for the level itself, never for both.
        Assert.Equal(!expected, user.GetUserLevelData(5).isLaunched);
    }

    /// <summary>Two lamps must shine. Who touches a switch twice stands in the dark again.</summary>
    [Theory]
    [InlineData("won\n  tap Switch1\n  tap Switch2")]
    [InlineData("open\n  tap Switch1\n  tap Switch1\n  tap Switch2")]
    public void A_level_needs_no_script_of_its_own(string play)
    {
        // The first line of a play names the outcome it must reach, and the lines below it are the
        // taps. A second tap on Switch1 hides Lamp1 again, so with Lamp2 alone the level stays
        // open.
        Files files = Make("""
            <object name="Switch1" use="Toy" at="-3 0"><ActionTrigger actions="#Lamp1"/></object>
            <object name="Switch2" use="Toy" at="3 0"><ActionTrigger actions="#Lamp2"/></object>
            <object name="Lamp1" hidden="true"><Unit/><UnitActionShowAndHide/></object>
            <object name="Lamp2" hidden="true"><Unit/><UnitActionShowAndHide/></object>
            <LevelCompleteObserver targets="#Lamp1 #Lamp2" waitTime="0.5"/>
            """, play: play);
        ScriptedPlayer player = Playthrough.Find(files.Content, "Level5", "1").Start(files.World);
        // The player acts first and the world answers in the frame after it, until the play has no
        // more steps.
        while (player.Step())
        {
            files.World.Frame();
        }

        Assert.Null(player.Mistake);
    }

    [Fact]
    public void The_sounds_of_a_level_lie_beside_it()
    {
        World world = Open("", """soundList="Chime Bell" """);
        Level level = GameController.Instance.level;
        // The list pairs a key with a sound, so Chime finds Bell. Drum is found without being
        // listed, and an unknown key gives null, which leaves the space at the end.
        Assert.Equal("Level5/Bell Level5/Bell Level5/Drum ", string.Join(' ', "Bell Chime Drum Nothing".Split(' ').Select(key => level.GetSEInList(key)?.Name)));

        level.PlaySound("Drum");
        Assert.Equal((false, true), Playing());
        level.PlaySEInListLoop("Bell");
        level.PlaySEInListLoop("Drum");
        world.Run(200);
        // A sound that was not repeated would be over after 200 frames, so both are being looped.
        Assert.Equal((true, true), Playing());
        level.StopSEInListLoop("Bell");
        // Bell falls silent at once and Drum plays on. After another 200 frames Drum is silent
        // too, so it was not started again.
        Assert.Equal((false, true), Playing());
        world.Run(200);
        Assert.Equal((false, false), Playing());

        (bool, bool) Playing() => (SoundManager.Instance.IsSEPlaying(level.GetSEInList("Bell")!), SoundManager.Instance.IsSEPlaying(level.GetSEInList("Drum")!));
    }

    /// <summary>
    /// The list belongs to the world, so things in the scene can write to it without knowing the
    /// test.
    /// </summary>
    private static string Heard(World world) => string.Join(", ", world.Own<List<string>>());

    private static Vector3 Point(string numbers) => new(float.Parse(numbers.Split(' ')[0]), float.Parse(numbers.Split(' ')[1]), 0);

    /// <summary>Does one thing after the other, each in a frame of its own. The finger is in the middle of the screen.</summary>
    private static void Play(World world, string script)
    {
        Level level = GameController.Instance.level;
        Vector2 middle = world.ScreenSize / 2;
        // Only down, move and up let a frame pass. The other words take effect between frames, so
        // that lock pause resume happens without one. An empty script is still one empty word and
        // runs a single frame.
        foreach (string word in script.Split(' '))
        {
            switch (word)
            {
                case "down": world.Device.Press(1, middle); break;
                // The finger does not change its place, yet a held thing is told of a move.
                case "move": world.Device.Move(1, middle); break;
                case "up": world.Device.Release(1, middle); break;
                case "lock": level.SetInputState(false); continue;
                case "unlock": level.SetInputState(true); continue;
                case "pause": level.Pause(); continue;
                case "resume": level.Resume(); continue;
                // This word, force and slip act on the first thing of the level, so the scene must
                // hold one, and slip needs it to be a Toy.
                case "cancel": level.CancelDrag(level.units[0]); continue;
                case "force": level.units[0].ForceStartDrag(); continue;
                case "slip": ((Toy)level.units[0]).grip = 1; continue;
                case "win": level.Complete(); continue;
                case "lose": level.Failed(null); continue;
                case "fail": level.FailAndReloadLevel(); continue;
                case "star": level.ForceAquireStar(); continue;
            }

            world.Frame();
        }
    }

    /// <summary>A level with some things, after its first frame.</summary>
    private World Open(string things, string level = "", bool isQuiet = true)
    {
        Files files = Make(things, level);
        files.Open("Level5");
        files.World.Frame();
        if (isQuiet)
        {
            // Drops what the things wrote while starting, so a test sees only what its own script
            // causes.
            files.World.Own<List<string>>().Clear();
        }

        return files.World;
    }

    private Files Make(string things, string level = "", string play = "")
    {
        // Level5 is stage 5 and has a star, stage 70 is the one that opens the search for it. Toy
        // is a template whose parts a scene may override, as the rows do with order, collider or
        // interaction.
        Files files = new(
            ("Rehearsal.scene", """<object><GameController isDebugEdit="true"/><InputManager/><SoundManager/><LevelMaster/><User/></object>"""),
            ("Levels.tsv", "level\tstage\tIsStar\n5\t5\t1\n70\t70\t0\n"),
            ("Level5.sounds", "[Bell]\nsine 440  for 1\n[Drum]\nsine 220  for 1\n"),
            ("Toy.scene", """<object><SpriteRenderer/><BoxCollider size="2 2"/><Toy interaction="Touch"/></object>"""),
            ("Level5.scene", $"<object><Level {level}/>{things}</object>"),
            ("Level5.play", play));
        open.Add(files);
        return files;
    }
}
