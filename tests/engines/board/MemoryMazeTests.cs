/*
 * Walks a figure over a three by three maze by taps and checks which tiles are seen and which may
 * be tapped next. Each tap is played out before the next, then every tile is turned into one sign
 * and the outcome is added. The path shows only while the figure is on the start, so the same tile
 * can read differently from case to case.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class MemoryMazeTests
{
    /// <summary>
    /// Start and Goal build on Safe and so are correct tiles too. With cells 2 wide around the
    /// middle, the start is tapped at -2 -2 and the goal at 0 2.
    /// </summary>
    private const string Board = """
        <object name="Maze">
          <MemoryMazeBoard gridSize="3 3" tileSize="2 2" player="#Walker" startTileOn="Doll" startTileOff="Doll" tileOn="Doll" clearTile="Doll"/>
          <board cell="2">
            Hole   Goal  Hole
            Safe   Safe  Hole
            Start  Safe  Hole

            <object name="Hole" sprite="Doll"><MemoryMazeTile sr="#Hole" touchMark="#Mark"/><object name="Mark"/></object>
            <object name="Safe" use="#Hole"><MemoryMazeTile IsCorrectTile="true"/></object>
            <object name="Start" use="#Safe"><MemoryMazeTile IsStartTile="true"/></object>
            <object name="Goal" use="#Safe"><MemoryMazeTile IsGoalTile="true"/></object>
          </board>
        </object>
        <object name="Walker"><MemoryMazePlayer dead="#Walker" shadow="#Shade"/><NoiseDead/><object name="Shade"/></object>
        """;

    /// <summary>A tile is o when it is seen, + when it may be tapped, and * when both hold.</summary>
    [Theory]
    [InlineData("0 0", "... ... *.. open")] // the start comes first
    [InlineData("-2 -2", "... *o. o*. open")] // the whole path but the goal
    [InlineData("-2 -2, 0 0", "... *o. o*. open")] // no leap
    [InlineData("-2 -2, 0 -2", "... .+. oo+ open")] // holes are offered, the way back is not
    [InlineData("-2 -2, 0 -2, 0 0, -2 0, -2 -2", "... oo. o*. open")] // round to the start again
    [InlineData("-2 -2, 0 -2, 2 -2", "... ... o.. lost")]
    [InlineData("-2 -2, 0 -2, 0 0, 0 2", "... ... o.. won")]
    public void The_path_is_seen_only_from_the_start(string taps, string expected)
    {
        using Stage stage = new(Board);
        MemoryMazeBoard board = stage.Get<MemoryMazeBoard>();
        foreach (string point in taps.Split(", "))
        {
            // The wait after the tap gives the step time to finish, so that the next tap and the
            // final reading meet a figure at rest.
            stage.Play($"wait 1, 1 down {point}, 1 up, wait 35");
        }

        // Being seen and being open to a tap are independent: from 0 -2 the hole at 2 -2 is
        // offered but unseen, hence +, while the start is seen but closed, hence o.
        string rows = Stage.Rows(3, 3, pos => (board.GetTile(pos)!.sr.Enabled, board.GetTile(pos)!.IsTouchActive) switch
        {
            (true, true) => "*",
            (true, false) => "o",
            (false, true) => "+",
            _ => ".",
        });
        Assert.Equal(expected, $"{rows} {(stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "open")}");
    }
}
