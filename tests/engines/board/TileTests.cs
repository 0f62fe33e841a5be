/*
 * Plays swipes on a 3 by 3 board of sliding tiles and compares the resulting layout and state with
 * a line of text. Each case builds a new stage, turns its swipes into touches, lets frames pass
 * and then reads the tiles back through the board.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class TileTests
{
    /// <summary>B, D and E are level pieces, so the way through the middle row lacks one.</summary>
    private const string Board = """
        <object><TileGameController size="3 3" startTile="-1 1" startDir="Right" GoalTile="3 1"/>
          <board cell="4">
            A B C
            D o E
            F G H

            <object name="o"><Tile/></object>
            <object name="A"><SpriteRenderer/><BoxCollider size="4 4"/><Tile type="TB" interaction="Drag"/><ActionTrigger IsOneShot="true"/></object>
            <object name="B" use="#A"><Tile type="LR"/></object><object name="D" use="#B"/><object name="E" use="#B"/>
            <object name="C" use="#A"/><object name="F" use="#A"/><object name="G" use="#A"/><object name="H" use="#A"/>
          </board>
        </object>
        """;

    /// <summary>
    /// Cells are 4 apart, so the tile centres lie at -4, 0 and 4. The swipe from 0 4 to 0.9 2.9
    /// goes 0.9 across and 1.1 down: down prevails, B drops into the gap, and D B E completes the
    /// middle row.
    /// </summary>
    [Theory]
    [InlineData("-4 0 to -3.1 0", "ABC DoE FGH refused")] // too short
    [InlineData("-4 0 to -3 0", "ABC oDE FGH open")]
    [InlineData("-4 0 to -5 0", "ABC DoE FGH refused")] // away from the gap
    [InlineData("-4 4 to -2 4", "ABC DoE FGH refused")] // no gap in that row
    [InlineData("4 0 to 3 1", "ABC DEo FGH open")] // as far up as to the left
    [InlineData("0 4 to 0.9 2.9", "AoC DBE FGH won")]
    [InlineData("0 -4 to 0 -2, -4 -4 to -2 -4, -4 4 to -4 2", "oBC AGE DFH open")] // two at once
    [InlineData("-4 0 to -3 0 quickly, 0 4 to 0 2", "ABC oDE FGH open")] // a second swipe while they move
    public void A_swipe_pushes_tiles_into_the_gap(string swipes, string expected)
    {
        using Stage stage = new(Board);
        foreach (string swipe in swipes.Split(", "))
        {
            string[] ends = swipe.Replace(" quickly", "").Split(" to ");
            stage.Play($"1 down {ends[0]}, 1 to {ends[1]}, 1 up");
            // After 3 frames the tiles are still on their way, so the next swipe must change
            // nothing.
            stage.Run(swipe.EndsWith("quickly", StringComparison.Ordinal) ? 3 : 20);
        }

        TileGameController board = stage.Get<TileGameController>();
        // Row 0 of the text is the top row, which the board counts as y 2.
        IEnumerable<string> rows = Enumerable.Range(0, 3).Select(row => string.Concat(Enumerable.Range(0, 3).Select(x => board.GetTile(x, 2 - row)!.Object.Name)));
        // The order matters, as the first state that holds is told. No case expects "locked", so
        // input left disabled fails the test.
        string end = stage.Level.IsComplete ? "won" : stage.Level.disableInput ? "locked"
            : stage.Level.units.Exists(unit => unit.actionTrigger is { IsActive: false }) ? "refused" : "open";
        Assert.Equal(expected, $"{string.Join(' ', rows)} {end}");
        Assert.All(stage.Level.units.OfType<Tile>(), tile => Assert.Equal(board.TilePosToCoordinate(tile.pos), tile.Transform.LocalPosition));
    }
}
