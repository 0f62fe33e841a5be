/*
 * Checks the small language in which runs of a level are written and the player that carries them
 * out. A run starts with the outcome it expects, and the indented lines under it are the moves.
 * Each test writes such a text, most of them with the tiny scene below, into Files; Start reads
 * and begins the run, and Step and Frame then take turns until the player is done. The tests look
 * at the ways of the fingers, at the time and the outcome, or at the message that tells what went
 * wrong.
 */
using System.Globalization;
using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Xunit;

namespace Tests;

/// <summary>
/// The expected ways are in units of the world and leave out points in between: "drag Road to 3 3
/// to Road/A" shows just 1 0 and -2 1.5. A pinch scales the distance of the fingers, so 3 takes
/// them from 1 to 3 units off the middle and 0.5 from 2 to 1.
/// </summary>
public class PlaythroughTests
{
    /// <summary>
    /// Many objects are here for one message: Star is hidden, Attic lies above the view, Off cannot
    /// be pressed and Mat is covered by Strike. Strike is 90 pixels above the bottom of the screen,
    /// which is 0 -11 in the world. Gate is touched at the middle of its collider, -4 -4 plus the
    /// offset 1 0.5, so at -3 -3.5. The two things named Item can be told apart only by their
    /// fields. Road's cells are 3 wide and 1.5 from its middle in height, so Road[2 1] is at 4 1.5.
    /// Changing a place here changes expected texts below.
    /// </summary>
    private const string Scene = """
        <object>
          <TinyLevel door="#Door" pit="#Pit" star="#Star" overture="1"/>
          <object name="Door" at="2 4"><SpriteRenderer/><ClipPlayer><clip name="Open"><key at="0"/></clip></ClipPlayer></object>
          <object name="Pit" at="-2 4"><SpriteRenderer/></object>
          <object name="Star" at="0 -6" hidden="true"><SpriteRenderer/></object>
          <object name="Attic" at="0 14"/>
          <object name="Gate" at="-4 -4"><BoxCollider size="1 1" offset="1 0.5"/></object>
          <object name="Buttons"><Canvas/>
            <object name="Strike" anchor="Bottom" at="0 90" size="50 50"><Button/></object>
            <object name="High" at="0 100" size="200 200"/>
            <object name="Off" anchor="Bottom" at="200 90" size="50 50"><Button interactable="false"/></object>
          </object>
          <object name="Mat" at="0 -11"/>
          <object name="Lift" at="5 0"><Lift/></object>
          <object name="Item" at="-5 1"><CircleCollider radius="0.5"/></object>
          <object name="Item" at="-5 7"><CircleCollider radius="1" trigger="true"/></object>
          <object name="Road" at="1 0"><board cell="3">A . .
            . . .<object name="A"/></board></object>
        </object>
        """;

    /// <summary>Each finger with the point where it comes down and the one where it leaves.</summary>
    [Theory]
    [InlineData("tap Road", "0: 1 0, 1 0")]
    [InlineData("tap Road and 3 -2", "0: 1 0, 1 0; 1: 3 -2, 3 -2")]
    [InlineData("tap Road[2 1]", "0: 4 1.5, 4 1.5")]
    [InlineData("tap Gate and Strike", "0: -3 -3.5, -3 -3.5; 1: 0 -11, 0 -11")]
    [InlineData("drag Road to 3 3 to Road/A", "0: 1 0, -2 1.5")]
    [InlineData("drag Road left", "0: 1 0, -1 0")]
    [InlineData("drag Road up 3 and 0 -5 down 1.5", "0: 1 0, 1 3; 1: 0 -5, 0 -6.5")]
    [InlineData("rub Road 4", "0: 1 0, 2 0")]
    [InlineData("pinch Road 0.5", "0: 1 -2, 1 -1; 1: 1 2, 1 1")]
    [InlineData("pinch Road 3", "0: 1 -1, 1 -3; 1: 1 1, 1 3")]
    [InlineData("pinch High 3", "0: 0 1, 0 -1; 1: 0 3, 0 5")]
    [InlineData("twist Road 90", "0: 0 0, 1 -1; 1: 2 0, 1 1")]
    [InlineData("shoot Road 180 0.5", "0: 1 0, 3 0")]
    [InlineData("hold Road\n  tap 3 3\n  release", "0: 1 0, 1 0; 1: 3 3, 3 3")]
    [InlineData("hold Road to 3 3\n  tap 0 -5\n  release", "0: 1 0, 3 3; 1: 0 -5, 0 -5")]
    [InlineData("hold Road\n  hold Road right 3\n  hold Road up 1\n  release", "0: 1 0, 4 1")]
    [InlineData("hold Road and 3 3\n  release Road\n  tap 0 -5", "0: 0 -5, 0 -5; 1: 3 3")]
    [InlineData("rub Road 3 up 2", "0: 1 0, 1 -2")]
    [InlineData("drag screen to screen 2 -3", "0: 0 0, 2 -3")]
    [InlineData("tap Item{radius=0.5} and Tiny/Item{trigger}", "0: -5 1, -5 1; 1: -5 7, -5 7")]
    [InlineData("tap 1 1 while Door hidden, tap 2 2 while Door right Pit 3 until Lift above Road", "0: 2 2, 2 2")]
    public void Fingers_go_where_the_line_says(string line, string expected) => Assert.Equal(expected, WaysOf(line, default));

    /// <summary>Finger 4 is that of the right button, 2 and 3 are those of the wheel.</summary>
    [Theory]
    [InlineData("drag Road up 3 and 0 -5 down 1.5", false, "0: 0 -5, 0 -6.5; 4: 1 0, 1 3")]
    [InlineData("hold Road\n  tap 3 3\n  release", false, "0: 3 3, 3 3; 4: 1 0, 1 0")]
    [InlineData("hold Road\n  release\n  hold 3 3", false, "0: 3 3")]
    [InlineData("hold Road and 3 3 and 0 -5\n  release", true, "0: 1 0, 1 0; 1: 3 3, 3 3; 5: 0 -5, 0 -5")]
    [InlineData("twist Road 90", false, "2: 0.4 -1, 2 -0.6; 3: 1.6 1, 0 0.6")]
    [InlineData("pinch Road 3", false, "2: 0.4 -1, -1.2 -2.57; 3: 1.6 1, 3.2 2.57")]
    public void A_mouse_uses_its_buttons_its_wheel_and_Ctrl(string line, bool prefersCtrl, string expected) =>
        Assert.Equal(expected, WaysOf(line, new Manner { IsMouse = true, PrefersCtrl = prefersCtrl }));

    /// <summary>The lift has risen to that height when the line is over.</summary>
    [Theory]
    [InlineData("hold screen while Lift below Door until Tiny.isBright", null, 4)]
    [InlineData("hold screen while Lift below Door until Tiny.isBright", 1, 5.2f)]
    [InlineData("hold screen until Lift soon above Door", null, 2)]
    [InlineData("tilt right while Lift below Door by 1 until Tiny.isBright", null, 3)]
    public void A_reaction_lasts_while_its_question_holds(string line, int? sloppySeed, float height)
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", $"open\n  {line}"));
        Assert.Null(Finish(files, new Manner { SloppySeed = sloppySeed }).Mistake);
        // The lift rises 0.1 in a frame and the door is at 4, so an exact hand lets go after about
        // 40 frames. The sloppy one with seed 1 is some 12 frames late and ends at 5.2, "soon"
        // lets go 2 units early and "by 1" one unit early. The tolerance is less than three frames
        // of rising.
        Assert.Equal(height, files.World.Find<Lift>()!.Transform.Position.Y, 0.25f);
    }

    /// <summary>The door takes touches up to half a unit from its middle.</summary>
    [Theory]
    [InlineData("tap 2.3 4", true)]
    [InlineData("tap 2.49 4", false)]
    public void A_sloppy_hand_misses_what_is_hit_at_its_very_edge(string line, bool isAlwaysWon)
    {
        // Five seeds give five different hands, each with a world of its own. At 2.3 the finger is
        // 0.3 from the middle of the door and has room to stray; at 2.49 it has 0.01 left.
        string?[] mistakes = [.. Enumerable.Range(1, 5).Select(seed =>
        {
            using Files files = new(("Tiny.scene", Scene), ("Tiny.play", $"won\n  {line}"));
            return Finish(files, new Manner { IsMouse = true, SloppySeed = seed }).Mistake;
        })];
        // False means that at least one of the five missed, not that all did.
        Assert.Equal(isAlwaysWon, mistakes.All(mistake => mistake is null));
    }

    /// <summary>
    /// Runs one line under "open", so that nothing has to be won, and notes for each finger where
    /// it began and where it ended.
    /// </summary>
    private static string WaysOf(string line, Manner manner)
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", $"open\n  {line}"));
        ScriptedPlayer player = Start(files, manner);
        // Sorted by finger, not by time: in "hold Road, tap 3 3" with the mouse finger 4 comes
        // down first, yet finger 0 is written first.
        SortedDictionary<int, string> ways = [];
        while (player.Step())
        {
            files.World.Frame();
            foreach (Touch touch in files.World.Device.Touches)
            {
                Vector3 point = files.World.Camera.ScreenToWorld(touch.Position);
                // A tiny negative number is rounded to "-0", which would differ from the expected
                // "0". The space after it limits this to the first number.
                string place = string.Create(CultureInfo.InvariantCulture, $"{point.X:0.##} {point.Y:0.##}").Replace("-0 ", "0 ");
                // A finger that comes down again overwrites its earlier way. After "hold Road and
                // 3 3", "release Road" and "tap 0 -5", finger 0 shows just the tap, and finger 1
                // shows a start without an end because it is still down. A finger that was never
                // seen to begin would throw here.
                ways[touch.Id] = touch.Phase switch
                {
                    TouchPhase.Began => $"{touch.Id}: {place}",
                    TouchPhase.Ended => $"{ways[touch.Id]}, {place}",
                    _ => ways[touch.Id],
                };
            }
        }

        Assert.Null(player.Mistake);
        return string.Join("; ", ways.Values);
    }

    /// <summary>The seconds tell that the player has waited.</summary>
    [Theory]
    [InlineData("won\n  tap Door", "Won 1.0")]
    [InlineData("won\n  wait 3\n  tap Door", "Won 3.7")]
    [InlineData("won\n  wait Tiny.isBright\n  tap Door", "Won 2.2")]
    [InlineData("star\n  tap Star", "Star 1.0")]
    [InlineData("open", "Open 3.5")]
    [InlineData("won\n  tap Pit", "Tiny.play:1: expected won, but it is lost after 1.0 s, in line 2 'tap Pit'")]
    [InlineData("lost\n# not deep enough\n  tap 0 0", "Tiny.play:1: expected lost, but it is open after 21.3 s, after line 3 'tap 0 0'")]
    [InlineData("won\n  tap Star", "Tiny.play:2: tap Star: Star is not there for 20 s")]
    [InlineData("won\n  tap Attic", "Tiny.play:2: tap Attic: Attic is outside the screen for 20 s")]
    [InlineData("won\n  tap Off", "Tiny.play:2: tap Off: Off cannot be pressed for 20 s")]
    [InlineData("won\n  tap Mat", "Tiny.play:2: tap Mat: Mat lies behind Strike for 20 s")]
    [InlineData("won\n  drag Road right 9", "Tiny.play:2: drag Road right 9: the finger would leave the screen")]
    [InlineData("won\n  wait Star shown", "Tiny.play:2: wait Star shown: Star is not there for 20 s")]
    [InlineData("won\n  wait Door hidden", "Tiny.play:2: wait Door hidden: Door is still there for 20 s")]
    [InlineData("won\n  wait Door plays Opn", "Tiny.play:2: wait Door plays Opn: Door has no state Opn; did you mean 'Open'?")]
    [InlineData("won\n  wait Door.isOpen", "Tiny.play:2: wait Door.isOpen: nothing on Door has a field isOpen that is true or false")]
    [InlineData("won\n  wait Tiny.overture=2", "Tiny.play:2: wait Tiny.overture=2: Tiny.overture is 1 for 20 s")]
    [InlineData("won\n  wait Door left Pit", "Tiny.play:2: wait Door left Pit: Door is not left of Pit for 20 s")]
    [InlineData("won\n  tap Door while Tiny.isBright until won", "Won 2.0")]
    [InlineData("won\n  tap 0 0 until Door hidden", "Tiny.play:2: tap 0 0 until Door hidden: Door is still there for 60 s")]
    [InlineData("won\n  tap Pit until Star shown", "Tiny.play:1: expected won, but it is lost after 1.0 s, in line 2 'tap Pit until Star shown', while Star is not there")]
    [InlineData("won\n  look Attic", "Tiny.play:2: look Attic: no swipe brings Attic into view")]
    [InlineData("won\n  release Door", "Tiny.play:2: release Door: no finger was put on Door")]
    public void A_run_ends_as_expected_or_tells_why_not(string text, string expected)
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", text));
        ScriptedPlayer player = Finish(files);
        Assert.Equal(expected, player.Mistake ?? string.Create(CultureInfo.InvariantCulture, $"{player.Outcome} {player.Seconds:0.0}"));
    }

    [Fact]
    public void The_device_is_tilted_shaken_muted_and_its_back_key_pressed()
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", "open\n  tilt right 0.6\n  tilt over\n  shake 10\n  tilt level\n  mute\n  back"));
        ScriptedPlayer player = Start(files);
        Device device = files.World.Device;
        (Vector3 last, float right, float over, int turns, int backs) = (device.Acceleration, 0, 0, 0, 0);
        // The largest pull to the right is noted only during its own move, since the turning and
        // the shaking that follow may pull sideways too.
        while (player.Step())
        {
            files.World.Frame();
            Vector3 now = device.Acceleration;
            (right, over) = (MathF.Max(right, player.Move?.Text == "tilt right 0.6" ? now.X : 0), MathF.Max(over, now.Y));
            // Turning the device over takes many frames with a small step in each, so it adds
            // nothing here, and the count comes from the ten shakes.
            turns += Vector3.Dot(last, now) < 0 ? 1 : 0;
            backs += device.IsBackReleased ? 1 : 0;
            last = now;
        }

        // The back key shows in exactly one frame, and after "tilt level" the pull points straight
        // down again without any remainder.
        Assert.Equal((0.6f, 1, 10, 1, true, -Vector3.UnitY), (right, over, turns, backs, device.IsMuted, last));
    }

    [Theory]
    [InlineData("win", "a run begins with won, lost, star, found or open, not with 'win'; moves are indented")]
    [InlineData("  tap Door", "this move belongs to no run; the line before it says what comes out")]
    [InlineData("won\n  tapp Door", "a player cannot 'tapp'; did you mean 'tap'?")]
    [InlineData("won\n  tap", "a thing or a point is missing at the end")]
    [InlineData("won\n  tap Door Pit", "'Pit' does not belong to 'tap'")]
    [InlineData("won\n  tap Road[1]", "'1' is not a column and a row")]
    [InlineData("won\n  drag Door", "where does Door go? Write 'to' and a thing, or left, right, up or down")]
    [InlineData("won\n  drag Door to", "a thing or a point is missing at the end")]
    [InlineData("won\n  tilt up", "'up' is not left, right, over or level")]
    [InlineData("won\n  tilt right 7", "'7' is more than the ground pulls; write up to 1")]
    [InlineData("won\n  wait Door", "what of Door? Write 'Door shown', 'Door plays Attack', 'Door above Abel' or 'Door.isOpen'")]
    [InlineData("won\n  wait 30", "nobody waits longer than 20 s")]
    [InlineData("won\n  twist Door 99999", "'99999' is too much for a player")]
    [InlineData("won\n  wait Door opens", "'opens' is not plays, shown, hidden, above, below, left or right")]
    [InlineData("won\n  tap Door while Pit shown", "for how long? End the line with 'until' and a question, or 'until won'")]
    [InlineData("won twice", "'twice' is not seed or spare")]
    public void Mistakes_tell_their_line(string text, string expected)
    {
        using Files files = new(("Tiny.play", text));
        Mistakes mistakes = new();
        // Reads the text without a scene, so these mistakes are found before any level is loaded
        // and whether or not there is a Door.
        files.Content.Playthroughs("Tiny", mistakes);
        // The faulty line is the last of each text, so its number is the count of line breaks plus
        // one. Exactly one mistake may be told; a second one that follows from the first would
        // fail.
        Assert.Equal($"Tiny.play:{text.Count(letter => letter == '\n') + 1}: {expected}", Assert.Single(mistakes.All));
    }

    private static ScriptedPlayer Finish(Files files, Manner manner = default)
    {
        ScriptedPlayer player = Start(files, manner);
        // The step comes before the frame because it puts the fingers on the device and the frame
        // lets the game see them. The player stops the loop when the run has ended or has gone
        // wrong.
        while (player.Step())
        {
            files.World.Frame();
        }

        return player;
    }

    private static ScriptedPlayer Start(Files files, Manner manner = default)
    {
        Mistakes mistakes = new();
        // The text must hold one run and be free of mistakes, so a test that means to check
        // playing does not pass or fail by a slip in its text.
        Playthrough run = Assert.Single(files.Content.Playthroughs("Tiny", mistakes));
        Assert.Empty(mistakes.All);
        // Copies the run with another manner, which decides between fingers and mouse and how
        // exact the hand is. The default is fingers without a sloppy seed.
        return (run with { Manner = manner }).Start(files.World);
    }
}
