/*
 * Tests the mine, where a hero waits for a door that opens when its torch burns, and a fire rat
 * walks under a water outlet. The room markup holds hero, door, torch and outlet, and the rat with
 * its patrol and flame is added only where it is needed. Some tests hold the outlet with a finger,
 * others start a flame, a death or a torch directly. They read the level's result or the object's
 * own state.
 */
using System.Numerics;
using Tamsel;
using Xunit;

namespace Tests;

public class MineTests
{
    private const string Room = """
        <object name="Mine"><MineDungeon torches="#Torch" units="#Hero"/></object>
        <object at="0 -1" physics="Floor"><BoxCollider size="20 2"/></object>
        <object name="Torch" at="5 8"><MineTorch fire="#Blaze" col="#Torch" line="#Line"/><BoxCollider size="1 1" trigger="true"/><object name="Blaze"/></object>
        <object name="Line"><MineTorchLine activeColor="#FFD23D"/><object name="Bulb"><SpriteRenderer/></object></object>
        <object name="Actor">
          <SimpleAnimationController/>
          <ClipPlayer><clip name="Open"/><clip name="Walk"/><clip name="Dead"/><clip name="Surprise"/></ClipPlayer>
        </object>
        <object name="Door"><MineDoor dungeon="#Mine" torches="#Torch" anim="#Actor" col="#Door"/><BoxCollider size="1 1" trigger="true"/></object>
        <object name="Outlet" at="0 8"><MineWaterOutlet water="#Water"/><BoxCollider size="2 2" trigger="true"/><object name="Water"/></object>
        <object name="Hero" at="-5 0">
          <MineUnit dungeon="#Mine" door="#Door" anim="#Actor"/>
          <Body freeze="Turning"/><CapsuleCollider size="2 4" offset="0 2"/><NoiseDead/>
        </object>
        """;

    /// <summary>
    /// The patrol runs between x -6 and 6, and the rat starts at -3, left of the outlet at 0. The
    /// hidden flame rises 7 units in one second.
    /// </summary>
    private const string Rat = """
        <object name="West" at="-6 0"/>
        <object name="East" at="6 0"/>
        <object name="Flame" hidden="true"><FireRatFire MoveY="7" MoveTime="1" col="#Flame"/><BoxCollider size="2 2" trigger="true"/></object>
        <object name="Rat" at="-3 -6">
          <FireRat dungeon="#Mine" state="Walk" fireTemplate="#Flame" dead="#Rat" anim="#Actor" zzz="#Snores"/>
          <NoiseDead/><BoxCollider size="2 2" trigger="true"/><object name="Snores"/>
          <FireRatPatrol leftTarget="#West" rightTarget="#East" outlets="#Outlet"/>
        </object>
        """;

    /// <summary>
    /// The water still runs after 45 frames of holding and has stopped after 52. Four frames after
    /// the finger is lifted, or after a lock, it runs again.
    /// </summary>
    [Theory]
    [InlineData("1 down 0 8, wait 45", true)]
    [InlineData("1 down 0 8, wait 52", false)]
    [InlineData("1 down 0 8, wait 90, 1 up, wait 4", true)]
    [InlineData("1 down 0 8, wait 90, lock, wait 4", true)]
    public void Held_water_stops_slowly_and_returns_at_once(string fingers, bool isRunning)
    {
        using Stage stage = new(Room);
        stage.Play($"wait 1, {fingers}");
        Assert.Equal(isRunning, stage.Get<MineWaterOutlet>().IsWaterRunning);
    }

    /// <summary>The rat walks one unit a second towards the outlet, which is held for so many frames.</summary>
    [Theory]
    [InlineData(1, "left")]
    [InlineData(120, "left")] // the water returns one unit before it
    [InlineData(175, "drowned")]
    [InlineData(230, "right")]
    public void The_rat_turns_before_water_and_drowns_under_it(int frames, string expected)
    {
        using Stage stage = new(Room + Rat);
        // From x -3 the rat is at -1 after 120 frames, just short of 0 after 175, and near 0.8
        // after 230, which is past the middle. The last 100 frames are less than two units of
        // walking, too few to reach an end of the patrol, so only the water can have turned it.
        stage.Play($"wait 1, 1 down 0 8, wait {frames}, 1 up, wait 100");
        string side = stage.Get<FireRatPatrol>().moveDir == 1 ? "right" : "left";
        Assert.Equal(expected, stage.Level.IsFailed ? "drowned" : side);
    }

    /// <summary>
    /// The torch's box begins at y 7.5 and the flame's reaches 1 above its middle. From height 4 it
    /// has to rise 2.5 to touch, from height 2 it has to rise 4.5, and half of the 7 units is 3.5.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(2, false)] // it would reach the torch only in the second half of its rise
    public void A_rats_flame_lights_a_torch_in_the_first_half_of_its_rise(float height, bool isLit)
    {
        using Stage stage = new(Room + Rat);
        stage.Run(1);
        stage.Get<FireRat>().fireTemplate.StartMove(new Vector3(5, height, 0), stage.Get<MineDungeon>());
        stage.Run(100);
        Assert.Equal(isLit, stage.Get<MineTorch>().IsFired);
    }

    [Fact]
    public void A_wasted_flame_is_announced_whenever_a_dialog_opens()
    {
        // The flame's second ends at about frame 60, so the pause is tried in each frame around
        // that moment, where a message could be lost.
        for (int frame = 58; frame < 64; frame++)
        {
            using Stage stage = new(Room + Rat, """<Level/><ClipPlayer><clip name="Wasted"><key at="9"/></clip></ClipPlayer>""");
            stage.Run(1);
            // At x 0 the flame rises far to the side of the torch at 5, so it ends without
            // lighting anything.
            stage.Get<FireRat>().fireTemplate.StartMove(Vector3.Zero, stage.Get<MineDungeon>());
            stage.Play($"wait {frame}, pause, wait 5, resume, wait 10");
            Assert.True(stage.Level.IsShowing("Wasted"), $"pause in frame {frame}");
        }
    }

    [Theory]
    [InlineData(true, "lost")]
    [InlineData(false, "won")]
    public void Of_a_death_and_the_opening_door_the_first_counts(bool isDeathFirst, string expected)
    {
        using Stage stage = new(Room);
        // Both actions are taken from started objects and called by hand, which fixes their order
        // exactly.
        stage.Run(1);
        (Action die, Action light) = (stage.Get<MineUnit>().Dead, stage.Get<MineTorch>().OnFire);
        (isDeathFirst ? die : light)();
        stage.Run(2);
        (isDeathFirst ? light : die)();
        // Waits long enough for the result to be declared, and for a second one to show up if the
        // later event counted as well.
        stage.Run(70);
        // The two words are joined, so a level that was both won and lost would give "wonlost" and
        // match neither case.
        Assert.Equal(expected, $"{(stage.Level.IsComplete ? "won" : "")}{(stage.Level.IsFailed ? "lost" : "")}");
        // After a death the door stays shut, although its only torch burns.
        Assert.Equal(!isDeathFirst, stage.Get<MineDoor>().IsOpen);
    }

    [Fact]
    public void A_torch_that_burns_from_the_start_keeps_its_line_lit_although_the_line_starts_later()
    {
        using Stage stage = new(Room.Replace("""line="#Line"/>""", """line="#Line" IsFired="true"/>""", StringComparison.Ordinal));
        stage.Run(2);
        // The line must not go back to its unlit colour when it starts, because the torch has
        // already lit it by then.
        Assert.Equal(stage.Get<MineTorchLine>().activeColor, stage["Bulb"].Get<Platform.Draw.SpriteRenderer>()!.Color);
    }
}
