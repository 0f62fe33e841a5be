using System.Numerics;
using Platform.Input;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class GravityFlipTests
{
    /// <summary>A stands at 0 -6.3 and B before him at -1 -6.3; a thin wall begins at x 3.</summary>
    private const string Room = """
        <object name="Game">
          <GyroController/>
          <FlipGameController colsA="#Low" colsB="#High" gyro="#Game" units="#A #B" players="#B #A"/>
        </object>
        <object name="Low" at="0 -8.4" physics="Floor"><BoxCollider size="40 4" offset="0 -2"/></object>
        <object name="High" at="0 8.1" physics="Floor"><BoxCollider size="40 4" offset="0 2"/></object>
        <object name="Wall" at="3.1 -5" physics="Floor"><BoxCollider size="0.2 7" offset="0 0"/></object>
        <object name="A" use="FlipHero" at="0 -6.3"><FlipGameUnit/><PhysicalDragUnit flipGameUnit="#A"/></object>
        <object name="B" use="FlipHero" at="-1 -6.3"><FlipGameUnit/><PhysicalDragUnit flipGameUnit="#B"/></object>
        """;

    [Theory]
    [InlineData("1 down 0 -6, 1 to -5 -6, wait 10", "-5 -6, -1 -6")] // a jump of the finger is caught up
    [InlineData("1 down -0.8 -6, 1 to -3.8 -6, wait 10", "0 -6, -4 -6")] // only the one in front is taken
    [InlineData("1 down 0 -6, 1 to 7 -6, wait 30", "2 -6, -1 -6")] // the wall holds
    [InlineData("1 down 0 -6, 1 to 7 -6, wait 30, 1 to 1 -6, wait 10", "1 -6, -1 -6")] // and he is under the finger again
    [InlineData("1 down 0 -6, 1 to 0 6, wait 60", "0 -4, -1 -6")] // he is lifted only a little
    [InlineData("1 down 0 -6, 1 to 0 6, wait 10, lock, 1 up, unlock, wait 60", "0 -6, -1 -6")] // a lock does not leave him in the air
    [InlineData("over; wait 150", "0 6, -1 6")]
    [InlineData("1 down 0 -6; over; wait 150", "0 -6, -1 -6")] // not while somebody is held
    [InlineData("1 down 0 -6; over; wait 60, 1 up, wait 150", "0 6, -1 6")]
    [InlineData("over; wait 150, pause, wait 5, resume; wait 60", "0 6, -1 6")]
    [InlineData("over; wait 60, 1 down 0 -3, 1 to -4 -3, wait 90", "0 6, -1 6")] // nobody is caught in the air
    public void Heroes_follow_the_finger_and_the_side_of_the_room(string script, string expected)
    {
        using Stage stage = new(Room);
        stage.Run(5);
        foreach (string part in script.Split("; "))
        {
            stage.World.Device.Hand.Turn += part == "over" ? 1 : 0;
            stage.Play(part == "over" ? "" : part);
        }

        string Place(string name) => $"{(int)MathF.Round(stage[name].Transform.Position.X)} {(int)MathF.Round(stage[name].Transform.Position.Y)}";
        Assert.Equal(expected, $"{Place("A")}, {Place("B")}");
    }

    /// <summary>Both stand in the door when its only gem is taken, and have left before the gem has been shown to its end.</summary>
    [Fact]
    public void A_gem_does_not_unlock_the_ending()
    {
        using Stage stage = new($"""
            {Room}
            <object name="View"><CameraScrollController/><TouchScrollController cameraScrollController="#View" scrollTarget="#Eye"/></object>
            <object name="Eye"/>
            <object name="Gem" at="0 -7"><FlipGameGem/><BoxCollider size="1 1" trigger="true"/></object>
            <object name="Door" at="0 -7">
              <FlipGameGemTarget gems="#Gem" myGems="#Icon" touchScrollController="#View" controller="#Game"/>
              <BoxCollider size="4 3" trigger="true"/><NoiseDead/><object name="Icon"/>
            </object>
            """, "<Level/><ClipPlayer><clip name='Solved'><key at='9'/></clip></ClipPlayer>");
        stage.Run(240);
        Assert.Equal((true, true), (stage.Level.IsShowing("Solved"), stage.Level.disableInput));
    }

    /// <summary>One letter for five frames: u the up key, d the down key, m the up key in a dialog, . no key.</summary>
    [Theory]
    [InlineData("u.", true, 1)]
    [InlineData("u.", false, 0)]
    [InlineData("u.u.", true, 0)]
    [InlineData("u.d.", true, 0)]
    [InlineData("uuuuu.", true, 0)] // held, it turns back when the key is let go
    [InlineData("u.m.", true, 1)]
    public void A_tap_on_the_up_key_keeps_such_a_room_turned_over(string keys, bool canStayOver, float expected)
    {
        Hand hand = new() { CanStayOver = canStayOver };
        foreach (char key in keys.SelectMany(key => Enumerable.Repeat(key, 5)))
        {
            hand.Steer(new Vector2(0, key switch { '.' => 0, 'd' => -1, _ => 1 }), isDialogOpen: key == 'm');
        }

        Assert.Equal(expected, hand.Turn);
    }

    /// <summary>Also while the up key is held, which counts again once it has been let go.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_room_that_is_begun_again_upside_down_begins_upright(float upKey)
    {
        World world = RealGame.Open("Level150");
        int FramesOver(int frames, float upKey) => Enumerable.Range(0, frames).Count(_ =>
        {
            world.Device.Hand.Steer(new Vector2(0, upKey), isDialogOpen: false);
            world.Run(1);
            return world.Find<FlipGameController>() is { IsCurrentFlip: true };
        });

        FramesOver(30, upKey: 0);
        FramesOver(5, upKey: 1);
        Assert.NotEqual(0, FramesOver(120, upKey));

        FlipGameController old = world.Find<FlipGameController>()!;
        GameController.Instance.ReloadLevel();
        while (world.Find<FlipGameController>() == old)
        {
            FramesOver(1, upKey);
        }

        Assert.Equal(0, FramesOver(120, upKey));
        FramesOver(5, upKey: 0);
        Assert.NotEqual(0, FramesOver(120, upKey: 1));
    }
}
