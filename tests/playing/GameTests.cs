/*
 * Plays whole scenes of the game, either through the Win command, which reports into Mistakes, or
 * in a World that the test moves on frame by frame. Record and Leave both start a Playthrough in a
 * world of their own and alternate Step of its player with Frame. Record writes down what happens,
 * while Leave stops early and asks whether the win was saved. Tests that need altered files lay
 * them over the real content with RealGame.With.
 */
using System.Numerics;
using System.Security.Cryptography;
using Platform.Draw;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Platform.UI;
using Quorvik.UI;
using SkiaSharp;
using Studio;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Plays the game's own scenes.</summary>
public class GameTests
{
    private readonly Content content = RealGame.Content;

    /// <summary>Both play at once, so they would also disturb each other if they could.</summary>
    [Fact]
    public void Two_runs_of_a_play_through_are_the_same_to_the_pixel()
    {
        Playthrough run = Assert.Single(content.Playthroughs("Workshop", new Mistakes()));
        // The two worlds run on different threads but share the same content.
        string[][] runs = [.. ParallelEnumerable.Range(0, 2).Select(_ => Record(run))];
        Assert.Equal(runs[0], runs[1]);
        // No second may look like another one, otherwise a game that stands still would pass as
        // well.
        Assert.Equal(runs[0].Length, runs[0].Distinct().Count());
    }

    [Fact]
    public void Every_play_through_of_the_game_ends_as_its_author_says()
    {
        Mistakes mistakes = new();
        Win.Play(content, new Arguments([]), mistakes);
        Assert.Empty(mistakes.All);
    }

    [Fact]
    public void Whoever_quits_after_the_last_move_keeps_what_he_has_won()
    {
        // Takes the first winning run of each level, to which the next statement adds one for each
        // bonus game.
        IEnumerable<Playthrough> levels = RealGame.Tiny.Names(".play").Where(name => name.StartsWith("Level"))
            .SelectMany(name => RealGame.Tiny.Playthroughs(name, new Mistakes()).Where(run => run.Expected == Outcome.Won).Take(1));
        IEnumerable<Playthrough> stalls = Enum.GetValues<Common.BonusGame>().Select(game => StageMaker.WinningRun(RealGame.Tiny, new BonusStage(game, 1)));
        // Each run is played twice: first to its end, to learn the frame at which the input was
        // locked for the last time, then only up to that frame. What remains are the places of the
        // runs whose win was lost.
        Assert.Empty(levels.Concat(stalls).AsParallel().Where(run => !Leave(run, Leave(run, int.MaxValue).Locked).IsKept).Select(run => run.Place));
    }

    [Fact]
    public void Instead_of_a_damaged_level_the_map_opens()
    {
        using Files files = new(("Level1.scene", "<object>"));
        World world = new(RealGame.With(files));
        List<Exception> told = [];
        // Collects the exception, so that the test can look at it while the world goes on.
        world.Failed = told.Add;
        world.Add(world.Content.Load("Launch"));
        world.Run(60);
        // The map is the only popup, so nothing of the damaged level stays open.
        Assert.IsType<StageMap>(Assert.Single(Popup.ActiveList));
        Assert.Contains("Level1.scene:1", Assert.Single(told).Message);
    }

    [Theory]
    [InlineData("ButtonYES", "Ja", "yes")]
    [InlineData("ButtonNO", "Nein", "no")]
    public void A_message_box_hears_the_finger_and_not_the_back_key(string button, string word, string expected)
    {
        World world = new(content);
        // Set before the scene is loaded and the box is made, as the words on the buttons depend
        // on it.
        world.Device.Language = "de";
        world.Add(content.Load("Framework"));
        List<string> answers = [];
        // The second round shows that a box can be opened and answered again after the first was
        // closed.
        for (int i = 0; i < 2; i++)
        {
            MessagePopup box = MessagePopup.Create(77, new MessagePopupOptions
            {
                style = MessagePopupOptions.Style.YESNO,
                okButtonDelegate = () => answers.Add("yes"),
                cancelButtonDelegate = () => answers.Add("no"),
            });
            box.Show();
            SceneObject touched = box.Object.FindBelow(button)!;
            Vector3 place = touched.Transform.Position;
            Assert.Equal(word, touched.GetBelow<Label>()!.Text);
            world.Run(10);
            // The back key must leave the box open, which the count of 1 below proves.
            world.Device.ReleaseBack();
            world.Run(20);
            Assert.Equal(1, Popup.NumActive);
            world.Device.Press(1, new Vector2(place.X, place.Y));
            // No frame runs between press and release, so even a tap this short has to be heard.
            world.Device.Release(1, new Vector2(place.X, place.Y));
            world.Run(20);
            Assert.Equal(0, Popup.NumActive);
        }

        // One answer for each box: a button that called both delegates, or one twice, would make
        // the list longer.
        Assert.Equal([expected, expected], answers);
    }

    [Fact]
    public void A_film_of_a_broken_scene_tells_what_is_wrong()
    {
        using Files files = new(("Tiny.scene", "<object><Foo/></object>"), ("Tiny.play", "won\n  tap Tiny"));
        Mistakes mistakes = new();
        Win.Play(files.Content, new Arguments(["win", "Tiny", Path.Combine(files.Folder, "out.png")]), mistakes);
        // Only the cause may be told, not a second mistake from the run that could not be played.
        Assert.Contains("Foo", Assert.Single(mistakes.All));
    }

    /// <summary>Authors copy from them.</summary>
    [Theory]
    [InlineData("Level10")]
    [InlineData("Level6")]
    [InlineData("Level38")]
    [InlineData("Level8")]
    public void The_levels_of_the_handbook_play_as_printed(string name)
    {
        string handbook = File.ReadAllText(Path.Combine(RealGame.Root, "docs", "scenes.md"));
        // Cuts from the heading to the end of its code block. The heading stays in the file, where
        // it is a comment of the scene or the play. If the handbook lacks it, IndexOf gives -1 and
        // the test throws.
        string Print(string heading) => handbook[handbook.IndexOf(heading)..].Split("```")[0];
        using Files files = new((name + ".scene", Print($"<!-- {name}.scene -->")), (name + ".play", Print($"# {name}.play")));
        Content printed = RealGame.With(files);
        Mistakes mistakes = new();
        Win.Play(printed, new Arguments(["win", name]), mistakes);
        Assert.Empty(mistakes.All);
    }

    /// <summary>Plays a run, but only so many frames, and quits the game.</summary>
    /// <returns>Whether the win was saved, and when the level was locked for the last time before its end.</returns>
    private static (bool IsKept, int Locked) Leave(Playthrough run, int frames)
    {
        World world = Studio.Stage.Make(RealGame.Tiny, run);
        ScriptedPlayer player = run.Start(world);
        int locked = 0;
        // The count is checked first, so no step is taken beyond the last frame.
        for (bool wasFree = false; world.FrameCount < frames && player.Step();)
        {
            world.Frame();
            // A level that is pausing counts as free only while a finger is down.
            bool isOnMap = Visitor.Level is { IsPausing: true } && world.Device.Touches.Count > 0;
            bool isFree = isOnMap || world.Find<IPlayable>() is { TakesInput: true };
            // Keeps the frame in which free turns into locked, and a later turn replaces it. If
            // the input is free after frame 299 and locked after 300, this is 300, and a second
            // run with that number ends right there.
            locked = wasFree && !isFree ? world.FrameCount : locked;
            wasFree = isFree;
        }

        // Quitting comes before the question, since it may be what saves the win.
        GameManager.Instance.TakeLeave();
        // A bonus game has no stage to be cleared. Its winning run plays number 1, so a higher
        // number means that the win was kept.
        return (Visitor.Level is BonusGameLevel stall ? User.Instance.BonusGameLevel(stall.type) > 1 : User.Instance.IsCleared(Visitor.Level!.data.stage), locked);
    }

    /// <summary>Where everything is and what is seen, once a second.</summary>
    private string[] Record(Playthrough run)
    {
        List<string> seconds = [];
        World world = new(content);
        using SKBitmap picture = new((int)world.ScreenSize.X, (int)world.ScreenSize.Y);
        using SKCanvas canvas = new(picture);
        using Painter painter = new();
        ScriptedPlayer player = run.Start(world);
        while (player.Step())
        {
            world.Frame();
            // Painting and hashing happen once a second, but the world moves on with each frame.
            if (world.FrameCount % World.FramesPerSecond == 0)
            {
                painter.Draw(world, canvas);
                // The matrices show in a failure which component went astray, while the hash only
                // tells that some pixel differs.
                IEnumerable<string> places = world.FindAll<SceneComponent>().Select(component => $"{component} {component.Transform.Matrix}");
                seconds.Add(string.Join('\n', places.Append(Convert.ToHexString(SHA256.HashData(picture.Bytes)))));
            }
        }

        return [.. seconds];
    }
}
