/*
 * Drags tiles onto a three by three board and checks which cells are lit and whether the level is
 * won. Each case builds a fresh stage from the same markup and plays its drags in order. It then
 * reads the light of every cell, from the top row down, and not where the tiles lie.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class PlacementPuzzleTests
{
    private const string Board = """
        <object name="Floor">
          <PlacementPuzzle gridSize="3 3" tileSize="2 2"/>
          <board cell="2">
            o  o  o
            X  o  X
            o  o  o

            <object name="o">
              <PlacementPuzzleCell floorOn="#On" highlight="#Preview" symbol="#Mark"/>
              <object name="On"/><object name="Preview"/><object name="Mark"/>
            </object>
            <object name="X" use="#o"><PlacementPuzzleCell IsAnswer="true"/></object>
          </board>
          <object name="A" at="-3 -6"><PlacementPuzzleUnit interaction="Drag" IsBackToPosition="true"/><BoxCollider size="1 1"/></object>
          <object name="B" use="#A" at="0 -6"/>
          <object name="C" use="#A" at="3 -6"/>
        </object>
        """;

    /// <summary>
    /// A tile lights the cells beside, above and below it but not its own, and a second light puts
    /// a cell out again. In the winning case the left X is lit three times, the right X once and
    /// the middle cells above and below twice, so just the two X stay on.
    /// </summary>
    [Theory]
    [InlineData("-3 -6 to -2 -2", "... #.. .#. open")]
    [InlineData("-3 -6 to -2 -2, 0 -6 to 0 0", ".#. ..# ... open")] // two lights cancel
    [InlineData("-3 -6 to -2 -2, 0 -6 to 0 0, 3 -6 to 2 -2", ".#. ... .#. open")]
    [InlineData("-3 -6 to -2 -2, 0 -6 to 0 0, 3 -6 to -2 2", "... #.# ... won")] // three light a tile again
    [InlineData("-3 -6 to 0 0, 0 -6 to 0.6 0.6", ".#. #.# .#. open")] // the cell is taken
    [InlineData("-3 -6 to 0 0, 0 0 to 0.6 0.6", ".#. #.# .#. open")] // back on its own cell
    [InlineData("-3 -6 to 0 0, 0 0 to -4 -2", "... ... ... open")]
    public void A_tile_is_lit_by_an_odd_number_of_neighbours(string moves, string expected)
    {
        using Stage stage = new(Board);
        PlacementPuzzle board = stage.Get<PlacementPuzzle>();
        stage.Drag(moves);
        string rows = Stage.Rows(3, 3, pos => board.GetCell(pos)!.IsOn ? "#" : ".");
        Assert.Equal(expected, $"{rows} {(stage.Level.IsComplete ? "won" : "open")}");
    }
}
