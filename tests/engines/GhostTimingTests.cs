/*
 * Checks the King's strikes against two ghosts, one high and quick, one low and slow, whose ways
 * are timed so that the quick one is struck while the slow one is still coming. The first test
 * strikes through the arrow keys, the second calls Attack directly at a fixed frame.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class GhostTimingTests
{
    /// <summary>The slow one needs two seconds to the King. The quick one starts half a second after him, and is in reach at once.</summary>
    private const string Steps = """
        <object name="Game"><GhostGameController king="#Hero" ghosts="#Slow #Quick" attackZone="#Zone" gameOverPoint="#Line"/></object>
        <object name="Zone" at="1 0"><BoxCollider size="2 4" offset="0 0" trigger="true"/></object>
        <object name="Line" at="2 0"/>
        <object name="Hero">
          <GhostGameKing anim="#Hero"/><SimpleAnimationController/><NoiseDead/>
          <ClipPlayer><clip name="AttackUp"/><clip name="AttackDown"/></ClipPlayer>
        </object>
        <object name="Far" at="-14 0"><GhostGameMovePoint/></object>
        <object name="Near" at="0.1 0"><GhostGameMovePoint/></object>
        <object name="End" at="4 0"><GhostGameMovePoint/></object>
        <object name="Slow"><GhostGameGhost movePoints="#Far #End" moveSpeeds="8" dead="#Slow" nextTime="0.5"/><NoiseDead/></object>
        <object name="Quick"><GhostGameGhost IsUp="true" movePoints="#Near #End" moveSpeeds="1" dead="#Quick" nextTime="0.1"/><NoiseDead/></object>
        """;

    [Theory]
    [InlineData(1, GhostGameKing.State.AttackUp)]
    [InlineData(-1, GhostGameKing.State.AttackDown)]
    public void The_arrow_keys_strike_too(int y, GhostGameKing.State expected)
    {
        using Stage stage = new(Steps);
        stage.World.Device.Hand.Steer(new(0, y), isDialogOpen: false);
        stage.Run(2);
        Assert.Equal(expected, stage.Get<GhostGameKing>().state);
    }

    /// <summary>
    /// Quick is the one with IsUp, so only the upward swing hits him. A wrong swing first is not
    /// made good by a right one after it.
    /// </summary>
    [Theory]
    [InlineData("up", true)]
    [InlineData("down", false)]
    [InlineData("down up", false)]
    public void Hitting_the_last_ghost_wins_even_if_an_earlier_one_is_about_to_arrive(string swings, bool wins)
    {
        using Stage stage = new(Steps);
        // After 66 frames Quick is in the zone, while Slow, from -14 at 8 a second, is at -5.2 at
        // most and cannot be hit.
        stage.Run(66);
        foreach (string swing in swings.Split(' '))
        {
            // No frame passes between two swings, so the second comes while the first is still
            // going on.
            stage.Get<GhostGameKing>().Attack(swing == "up");
        }

        // Long enough for Slow to get through if nothing stops him.
        stage.Run(125);
        Assert.Equal(wins, stage.Level.IsComplete);
        // Slow must not have won when the level is, and must have when it is not.
        Assert.Equal(wins, stage["Slow"].Get<GhostGameGhost>()!.state != GhostGameGhost.State.Win);
    }
}
