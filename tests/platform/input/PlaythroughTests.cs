using System.Globalization;
using System.Numerics;
using Platform.Input;
using Platform.Resources;
using Platform.Scene;
using Xunit;

namespace Tests;

public class PlaythroughTests
{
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
    public void Fingers_go_where_the_line_says(string line, string expected)
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", $"open\n  {line}"));
        ScriptedPlayer player = Start(files);
        SortedDictionary<int, string> ways = [];
        while (player.Step())
        {
            files.World.Frame();
            foreach (Touch touch in files.World.Device.Touches)
            {
                Vector3 point = files.World.Camera.ScreenToWorld(touch.Position);
                string place = string.Create(CultureInfo.InvariantCulture, $"{point.X:0.##} {point.Y:0.##}").Replace("-0 ", "0 ");
                ways[touch.Id] = touch.Phase switch
                {
                    TouchPhase.Began => $"{touch.Id}: {place}",
                    TouchPhase.Ended => $"{ways[touch.Id]}, {place}",
                    _ => ways[touch.Id],
                };
            }
        }

        Assert.Null(player.Mistake);
        Assert.Equal(expected, string.Join("; ", ways.Values));
    }

    /// <summary>The seconds tell that the player has waited.</summary>
    [Theory]
    [InlineData("won\n  tap Door", "Won 1.0")]
    [InlineData("won\n  wait 3\n  tap Door", "Won 3.7")]
    [InlineData("won\n  wait Tiny.isBright\n  tap Door", "Won 2.2")]
    [InlineData("star\n  tap Star", "Star 1.0")]
    [InlineData("open", "Open 3.5")]
    [InlineData("won\n  tap Pit", "Tiny.play:1: expected won, but it is lost after 1.0 s")]
    [InlineData("lost\n# not deep enough\n  tap 0 0", "Tiny.play:1: expected lost, but it is open after 21.3 s")]
    [InlineData("won\n  tap Star", "Tiny.play:2: tap Star: Star is not there for 20 s")]
    [InlineData("won\n  tap Attic", "Tiny.play:2: tap Attic: Attic is outside the screen for 20 s")]
    [InlineData("won\n  tap Off", "Tiny.play:2: tap Off: Off cannot be pressed for 20 s")]
    [InlineData("won\n  tap Mat", "Tiny.play:2: tap Mat: Mat lies behind Strike for 20 s")]
    [InlineData("won\n  drag Road right 9", "Tiny.play:2: drag Road right 9: the finger would leave the screen")]
    [InlineData("won\n  wait Star shown", "Tiny.play:2: wait Star shown: Star is not there for 20 s")]
    [InlineData("won\n  wait Door hidden", "Tiny.play:2: wait Door hidden: Door is still there for 20 s")]
    [InlineData("won\n  wait Door plays Opn", "Tiny.play:2: wait Door plays Opn: Door has no state Opn; did you mean 'Open'?")]
    [InlineData("won\n  wait Door.isOpen", "Tiny.play:2: wait Door.isOpen: nothing on Door has a field isOpen that is true or false")]
    public void A_run_ends_as_expected_or_tells_why_not(string text, string expected)
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", text));
        ScriptedPlayer player = Start(files);
        while (player.Step())
        {
            files.World.Frame();
        }

        Assert.Equal(expected, player.Mistake ?? string.Create(CultureInfo.InvariantCulture, $"{player.Outcome} {player.Seconds:0.0}"));
    }

    [Fact]
    public void The_device_is_tilted_shaken_muted_and_its_back_key_pressed()
    {
        using Files files = new(("Tiny.scene", Scene), ("Tiny.play", "open\n  tilt right 0.6\n  tilt over\n  shake 10\n  tilt level\n  mute\n  back"));
        ScriptedPlayer player = Start(files);
        Device device = files.World.Device;
        (Vector3 last, float right, float over, int turns, int backs) = (device.Acceleration, 0, 0, 0, 0);
        while (player.Step())
        {
            files.World.Frame();
            Vector3 now = device.Acceleration;
            (right, over) = (MathF.Max(right, player.Move?.Text == "tilt right 0.6" ? now.X : 0), MathF.Max(over, now.Y));
            turns += Vector3.Dot(last, now) < 0 ? 1 : 0;
            backs += device.IsBackReleased ? 1 : 0;
            last = now;
        }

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
    [InlineData("won\n  wait Door", "what of Door? Write 'wait Door shown', 'wait Door plays Attack' or 'wait Door.isOpen'")]
    [InlineData("won\n  wait 30", "nobody waits longer than 20 s")]
    [InlineData("won\n  twist Door 99999", "'99999' is too much for a player")]
    [InlineData("won\n  wait Door opens", "'opens' is not plays, shown or hidden")]
    public void Mistakes_tell_their_line(string text, string expected)
    {
        using Files files = new(("Tiny.play", text));
        Mistakes mistakes = new();
        files.Content.Playthroughs("Tiny", mistakes);
        Assert.Equal($"Tiny.play:{text.Count(letter => letter == '\n') + 1}: {expected}", Assert.Single(mistakes.All));
    }

    private static ScriptedPlayer Start(Files files)
    {
        Mistakes mistakes = new();
        Playthrough run = Assert.Single(files.Content.Playthroughs("Tiny", mistakes));
        Assert.Empty(mistakes.All);
        return run.Start(files.World);
    }
}
