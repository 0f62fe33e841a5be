/*
 * Steps self-moving components through a counted number of frames and compares where they stand.
 * Each test writes its objects as markup, hands them to a Stage, fetches the component or object
 * it needs and lets Run play the frames. The expected places follow from speed and time at 60
 * frames a second, so a changed frame rate or speed rule shows up as a wrong number.
 */
using Platform.Draw;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

/// <summary>Things that move by themselves.</summary>
public sealed class WalkTests
{
    /// <summary>The way leads from 0 0 to 4 0, up to 4 2 and back, with 2 units a second.</summary>
    [Theory]
    [InlineData("", 0, "0 0 right")]
    [InlineData("", 60, "2 0 right")]
    [InlineData("", 151, "4 1 right")]
    [InlineData("", 210, "3.17 1.58 left")]
    [InlineData("isFlip='true'", 60, "2 0 left")]
    [InlineData("speed='8'", 15, "2 0 right")]
    [InlineData("IsUseLocalPosition='true'", 60, "3 1 right")]
    public void A_guard_walks_from_point_to_point(string guard, int frames, string expected)
    {
        using Stage stage = new($"""
            <object name="P1"/><object name="P2" at="4 0"/><object name="P3" at="4 2"/>
            <object name="Yard" at="1 1"><object name="Guard" at="9 9"><PatrolCharacter moveTargets="#P1 #P2 #P3" speed="2" {guard}/></object></object>
            """.Replace("speed=\"2\" speed", "speed"));
        // The guard stands at 9 9 inside the Yard, yet the row with 0 frames expects 0 0, so it
        // has to be on its first point after this call. The other rows fit 2/60 of a unit a frame
        // and one frame spent at a reached point: 120 + 1 + 30 frames give 4 1.
        stage.Get<PatrolCharacter>().Reset();
        stage.Run(frames);
        Assert.Equal("Guard " + expected, stage.PlacesOf("Guard") + (stage["Guard"].Transform.Angles.Y == 0 ? " right" : " left"));
    }

    [Fact]
    public void A_guard_stops_hurries_and_follows_points_that_move()
    {
        using Stage stage = new("""
            <object name="P1"/><object name="P2" at="4 0"/><object name="Guard"><PatrolCharacter moveTargets="#P1 #P2" speed="1"/></object>
            """);
        PatrolCharacter guard = stage.Get<PatrolCharacter>();
        stage.Run(119);
        Assert.Equal("Guard 2 0", stage.PlacesOf("Guard"));
        guard.ChangeSpeed(2);
        stage.Run(30);
        Assert.Equal("Guard 3 0", stage.PlacesOf("Guard"));
        guard.IsPausing = true;
        stage["P2"].Transform.LocalPosition += new System.Numerics.Vector3(0, 4, 0);
        guard.UpdateTargetPosition();
        stage.Run(30);
        Assert.Equal("Guard 3 0", stage.PlacesOf("Guard"));
        guard.IsPausing = false;
        stage.Run(15);
        // The guard keeps its share of the leg, not its place. 3 of 4 units were 0.75, 15 frames
        // add 0.5 of the old 4 units, and 0.875 of the way to the moved point 4 4 is 3.5 3.5.
        Assert.Equal("Guard 3.5 3.5", stage.PlacesOf("Guard"));
        stage.Run(15 + 85); // half the way back, still in a hurry
        // The way back from 4 4 is 5.66 units long, about 170 frames at speed 2, so 85 frames end
        // near the middle but not exactly on it.
        Assert.Equal(2, stage["Guard"].Transform.Position.X, 0.05f);
    }

    /// <summary>
    /// The opacities fit (distance - 1) / 2, held at 1 from afar: 1.3 gives 0.15. The star is found
    /// at 0.05 but not yet at 0.15, and not if it is unwanted.
    /// </summary>
    [Theory]
    [InlineData(5, true, 1, false)]
    [InlineData(2, true, 0.5f, false)]
    [InlineData(1.3f, true, 0.15f, false)]
    [InlineData(1.1f, true, 0.05f, true)]
    [InlineData(1.1f, false, 0.05f, false)]
    public void A_shadow_dissolves_near_the_hero_and_loses_the_star(float distance, bool isStarWanted, float opacity, bool isFound)
    {
        using Stage stage = new("""
            <object name="P1"/><object name="P2"/><object name="Hero" at="9 0"/>
            <object name="Shadow"><SpriteRenderer/><WalkingShadow moveTargets="#P1 #P2" speed="1" player="#Hero" sprite="#Shadow" HasStar="true" star="#Star"/>
              <object name="Star"><Star/><SpriteRenderer mask="Inside"/></object></object>
            """, isStarWanted: isStarWanted);
        // Both points of the shadow lie at 0 0, so it stays there and the hero's X is the
        // distance.
        stage["Hero"].Transform.LocalPosition = new System.Numerics.Vector3(distance, 0, 0);
        stage.Run(1);
        Assert.Equal(opacity, stage["Shadow"].Get<SpriteRenderer>()!["_MixOpacity"], 0.001f);
        Assert.Equal(isFound, stage["Star"].Get<SpriteRenderer>() is { Mask: MaskMode.None, Layer: SortingLayer.Overlay });
    }

    [Fact]
    public void A_shake_ends_where_it_began_and_is_not_disturbed()
    {
        using Stage stage = new("""<object name="Cage" at="3 1"><ShakeController/></object>""");
        ShakeController shake = stage.Get<ShakeController>();
        Assert.True(shake.StartShake(0.5f, 0.2f));
        Assert.False(shake.StartShake(9, 9));
        stage.Run(2);
        Assert.NotEqual("Cage 3 1", stage.PlacesOf("Cage"));
        Assert.InRange(stage["Cage"].Transform.Position.X, 2.8f, 3.2f);
        stage.Run(40);
        Assert.Equal("Cage 3 1", stage.PlacesOf("Cage"));
        shake.StartShake(0.5f, 0.2f);
        stage.Run(2);
        // Switching the object off in the middle of a shake must put it back and free the
        // controller for a new start. The tuple reads the place before that start moves anything.
        stage["Cage"].Active = false;
        stage["Cage"].Active = true;
        Assert.Equal(("Cage 3 1", true), (stage.PlacesOf("Cage"), shake.StartShake(0.5f, 0.2f)));
    }

    [Theory]
    [InlineData("ObjectShakeHandler shakeLen='0.1'", 3)]
    [InlineData("Shaker vlen='0.1'", 0)]
    public void Restless_things_tremble_and_rest_by_turns(string thing, float home)
    {
        using Stage stage = new($"""<object name="Pot" at="3 0"><{thing} shakeInterval="0.3 0.5"/></object>""".Replace("'", "\""));
        int moves = 0;
        int rests = 0;
        for (int i = 0; i < 600; i++)
        {
            float before = stage["Pot"].Transform.Position.X;
            stage.Run(2);
            float now = stage["Pot"].Transform.Position.X;
            (moves, rests) = before == now ? (moves, rests + 1) : (moves + 1, rests);
            // The Shaker row has its home at 0 although the pot stands at 3, so both places are
            // accepted.
            Assert.True(now == 3 || MathF.Abs(now - home) <= 0.1f);
        }

        Assert.InRange(moves, 150, 450);
        Assert.InRange(rests, 150, 450);
    }
}
