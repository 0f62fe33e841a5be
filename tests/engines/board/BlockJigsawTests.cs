/*
 * Tests a jigsaw of blocks in which pieces are dragged onto a grid and snap in when their cells
 * are free. A method builds the bench, the grid and piece A, and makes piece B as a copy of A with
 * the changes that the test passes in. The tests drag by coordinates, let the pieces come to rest,
 * and read the cells, the places of the pieces and whether the level is won.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class BlockJigsawTests
{
    /// <summary>Two pieces of one shape on 2 x 2 cells: piece 0 belongs into the lower row.</summary>
    private static readonly string Board = BoardOf("2 2", """<BlockZigsawPiece id="1" answerPos="0 1"/>""");

    /// <summary>The other one is a single cell, and the board a row of three.</summary>
    [Fact]
    public void Who_was_refused_snaps_in_when_it_gets_room()
    {
        using Stage stage = new(BoardOf("3 1", """<BlockZigsawPiece id="1" answerPos="2 0" size="1 1" data="1"/><part name="Other" hidden="true"/>"""));
        stage.Run(1);
        // The cells lie at x -2, 0 and 2. Piece A takes the last two, so B is refused and stays
        // where it was dropped, at 2.2.
        stage.Drag("-4 -6 to 0 0, 2 -6 to 2.2 0");
        Assert.Equal("A 0 0, B 2.2 0", stage.PlacesOf("A", "B"));
        // A moves one cell to the left and frees the last one. B then snaps in without being
        // touched, and both pieces are at their answers.
        stage.Drag("0 0 to -2 0");
        stage.Run(100);
        Assert.True(stage.Level.IsComplete);
    }

    /// <summary>
    /// Rows are printed from the top, so a piece at y -1 appears in the second group. A piece is
    /// named by its first cell: held by the other one at -2 and dropped at 1 1, it lies at -1 1.
    /// The bench ends at x 7 and the piece reaches 3 to the right of its place, so it stops at 4. A
    /// full grid wins only if each piece is at its own answer.
    /// </summary>
    [Theory]
    [InlineData("-4 -6 to -1.6 -0.4", ".. 00 open, A -1 -1")]
    [InlineData("-2 -6 to 1 1", "00 .. open, A -1 1")] // by its other cell
    [InlineData("-4 -6 to 1.5 1", ".. .. open, A 1.5 1")] // over the edge
    [InlineData("2 -6 to -1 1, -4 -6 to -0.5 1", "11 .. open, A 0.33 0.45")] // off another piece, which it hides
    [InlineData("-4 -6 to -1 1, -1 1 to -1 6", ".. .. open, A -1 6")]
    [InlineData("-4 -6 to 6.5 -3", ".. .. open, A 4 -3")] // against the edge of its area
    [InlineData("-4 -6 to -1 1, 2 -6 to -1 -1", "00 11 open, A -1 1")] // full, but exchanged
    [InlineData("-4 -6 to -1 -1, 2 -6 to -1 1", "11 00 won, A -1 -1")]
    public void A_piece_snaps_in_where_all_its_cells_are_free(string moves, string expected)
    {
        using Stage stage = new(Board);
        stage.Run(1);
        stage.Drag(moves);
        stage.Run(100);
        BlockZigsawPuzzle board = stage.Get<BlockZigsawPuzzle>();
        // A free cell holds a negative number and is shown as a dot; otherwise the number is the
        // id of the piece on it.
        string rows = Stage.Rows(2, 2, pos => board.GetData(pos) < 0 ? "." : $"{board.GetData(pos)}");
        Assert.Equal(expected, $"{rows} {(stage.Level.IsComplete ? "won" : "open")}, {stage.PlacesOf("A")}");
    }

    /// <summary>
    /// The second parameter goes inside piece B, where it overrides the id, answer or shape taken
    /// over from A, or hides a cell.
    /// </summary>
    private static string BoardOf(string gridSize, string second) => $"""
        <object name="Bench"><BoxCollider size="14 20" trigger="true"/></object>
        <object>
          <BlockZigsawPuzzle gridSize="{gridSize}" tileSize="2 2"/>
          <object name="A" at="-4 -6">
            <BlockZigsawPiece size="2 1" data="1 1" restrictionArea="#Bench"/>
            <BoxCollider size="4 2" offset="1 0" trigger="true"/>
            <object name="Cell">
              <BlockZigsawSinglePiece sr="#Tile" outline="#Edge"/>
              <BoxCollider size="2 2" trigger="true"/>
              <object name="Edge"><SpriteRenderer/></object>
              <object name="Tile"><SpriteRenderer/></object>
            </object>
            <object use="#Cell" name="Other" at="2 0"/>
          </object>
          <object name="B" use="#A" at="2 -6">{second}</object>
        </object>
        """;
}
