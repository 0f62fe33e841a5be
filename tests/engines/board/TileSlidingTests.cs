using Tamsel;
using Xunit;

namespace Tests;

public class TileSlidingTests
{
    /// <summary>Cells are 2 wide, so their middles lie at -3, -1, 1 and 3, and at -1 and 1. N is a normal tile and I is ice.</summary>
    private const string Board = """
        <object name="Lock">
          <TileSlidingGameBoard gridSize="4 2" tileSize="2 2" tiles="#Lock" tileSprites="TileSigns/Star TileSigns/Star"
              tileOnSprites="TileSigns/Moon TileSigns/Moon">
            <data>
              . 1 . .
              . . 2 -1
            </data>
          </TileSlidingGameBoard>
          <board cell="2">
            N . . .
            I . . .

            <object name="N" use="SlidingTile"><TileSlidingGameTile id="1"/></object>
            <object name="I" use="SlidingTile"><TileSlidingGameTile id="2" type="1"/></object>
          </board>
        </object>
        """;

    [Theory]
    [InlineData("1 down -3 1, 1 to -2.6 1, 1 up", "N... I... open")] // too short
    [InlineData("1 down -3 1, 1 to -2.6 1, 1 to -2 1, 1 to 3 1, wait 20, 1 to 3.5 1, 1 up", ".N.. I... open")] // one cell for each touch
    [InlineData("1 down -3 1, 1 to -5 1, 1 up", "N... I... open")] // the edge
    [InlineData("1 down -3 1, 1 to -3 -1, 1 up", "N... I... open")] // another tile
    [InlineData("1 down -3 -1, 1 to -1 -1, 1 up", "N... ..I. open")] // ice slides up to the blocked cell
    [InlineData("1 down -3 -1, 1 to -1 -1, 1 up, 1 down -3 1, 1 to -1 1, 1 up", "N... ..I. open")] // a touch during a move
    [InlineData("1 down -3 1, lock, 1 to -1 1, 1 up", "N... I... open")]
    [InlineData("1 down -3 -1, 1 to -1 -1, 1 up, wait 20, 1 down -3 1, 1 to -1 1, 1 up", ".N.. ..I. won")]
    public void Tiles_step_and_ice_slides_until_all_are_on_their_marks(string fingers, string expected)
    {
        using Stage stage = new(Board);
        TileSlidingGameBoard board = stage.Get<TileSlidingGameBoard>();
        stage.Play($"wait 1, {fingers}, wait 30");

        Assert.Equal(expected, $"{Stage.Rows(4, 2, cell => board.GetTile(cell)?.Object.Name ?? ".")} {(stage.Level.IsComplete ? "won" : "open")}");
        Assert.All(board.tiles, tile => Assert.False(tile.selector.Active));
    }
}
