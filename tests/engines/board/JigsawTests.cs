/*
 * Drags two pieces towards two slots and checks which piece each slot holds, whether the puzzle is
 * won and that no highlight stays lit. The test first puts the pieces at known points, because the
 * drags name fixed coordinates.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class JigsawTests
{
    /// <summary>
    /// The slots lie at -1 0 and 1 0 and accept a piece dropped 1.5 away, but not 1.7.
    /// </summary>
    private const string Board = """
        <object>
          <ZigsawPuzzle gridSize="2 1" tileSize="200 200" pieces="#Piece" pieceImages="Doll Doll" handPiecesRange="#Tray"/>
          <object name="Tray" at="0 -8"><BoxCollider size="12 4" trigger="true"/></object>
          <object name="Left" at="-1 0"><ZigsawBoard highlight="#Glow"/><object name="Glow" hidden="true"/></object>
          <object use="#Left" at="1 0"><ZigsawBoard boardId="1"/></object>
          <object name="Piece" sprite="Doll"><ZigsawPiece interaction="Drag" FixedOrder="true" sr="#Piece" outline="#Edge"/><object name="Edge"/></object>
        </object>
        """;

    /// <summary>Piece 0 starts at -4 -8 and piece 1 at 4 -8. The result tells the piece in each slot.</summary>
    [Theory]
    [InlineData("-4 -8 to -1 1.5", "0 -1 open")]
    [InlineData("-4 -8 to -1 1.7", "-1 -1 open")]
    [InlineData("-4 -8 to -1 0 pause", "-1 -1 open")]
    [InlineData("-4 -8 to -1 0, -1 0 to -4 -8", "-1 -1 open")]
    [InlineData("-4 -8 to 1 0, 4 -8 to -1 0", "1 0 open")]
    [InlineData("-4 -8 to -1 0, 4 -8 to -1 0", "0 -1 open")] // the slot is taken
    [InlineData("-4 -8 to -1 0, 4 -8 to -1 0, -0.5 0 to 1 0", "0 1 won")] // who was refused lies on top
    public void A_piece_snaps_into_a_free_slot_near_it(string moves, string expected)
    {
        using Stage stage = new(Board);
        ZigsawPuzzle puzzle = stage.Get<ZigsawPuzzle>();
        // Must come before the drags: id 0 gives x -4 and id 1 gives x 4, the points where the
        // moves pick the pieces up.
        puzzle.pieces.ForEach(piece => piece.Transform.Position = new((piece.id * 8) - 4, -8, 0));
        stage.Drag(moves);
        // An empty slot reads -1. Full slots alone do not win, as "1 0 open" shows: each piece
        // must be in the slot of its own id.
        Assert.Equal(expected, $"{string.Join(' ', puzzle.boards.Select(slot => slot.pieceId))} {(stage.Level.IsComplete ? "won" : "open")}");
        Assert.All(puzzle.boards, slot => Assert.False(slot.highlight.Active));
    }
}
