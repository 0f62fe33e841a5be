using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class SudokuTests
{
    /// <summary>The corners are empty. Rows and columns allow two ways to fill them, the rooms only one.</summary>
    private const string Board = """
        <object use="Sudoku">
          <SudokuBoard level="#Stage" pieceImages="Doll Doll Doll Doll">
            <data>
              . 2 3 .
              3 4 1 2
              2 1 4 3
              . 3 2 .
            </data>
          </SudokuBoard>
        </object>
        """;

    /// <summary>A move takes a loose piece by its id, or what lies at a point, and lets it go at a point.</summary>
    [Theory]
    [InlineData("1 to -4.9 -4.9", ".23. 3412 2143 132. open")]
    [InlineData("1 to -5.1 -4", ".23. 3412 2143 .32. open")] // left of the board
    [InlineData("1 to 4 5.1", ".23. 3412 2143 .32. open")] // above it
    [InlineData("1 to -1 4", ".23. 3412 2143 .32. open")] // on a given piece
    [InlineData("-1 4 to -4 4", ".23. 3412 2143 .32. open")] // a given piece stays
    [InlineData("1 to -4 4, -4 4 to 4 4", ".231 3412 2143 .32. open")]
    [InlineData("1 to -4 4, -4 4 to -3.5 3.5", "123. 3412 2143 .32. open")] // back on its own cell
    [InlineData("1 to -4 4, -4 4 to -4 8", ".23. 3412 2143 .32. open")] // off the board again
    [InlineData("1 to -4 4, 4 to -4 4, -3.2 3.2 to 4 4", "1234 3412 2143 .32. open")] // who was refused lies on top, and frees no cell
    [InlineData("4 to -4 4, 1 to 4 4, 1 to -4 -4, 4 to 4 -4", "4231 3412 2143 1324 open")] // only the rooms are wrong
    [InlineData("1 to -4 4, 4 to 4 4, 4 to -4 -4, 1 to 4 -4", "1234 3412 2143 4321 won")]
    [InlineData("1 to 4 4, 4 to -4 -4, 1 to 4 -4, 4 4 to -4 4, 4 to 4 4", "1234 3412 2143 4321 won")] // a mistake is mended
    public void A_piece_takes_the_free_cell_it_is_dropped_on(string moves, string expected)
    {
        using Stage stage = new(Board);
        SudokuBoard board = stage.Get<SudokuBoard>();
        foreach (string[] ends in moves.Split(", ").Select(move => move.Split(" to ")))
        {
            string from = int.TryParse(ends[0], out int id) ? Point(board.pieces.First(piece => piece.IsLoose && piece.id == id)) : ends[0];
            stage.Play($"wait 1, 1 down {from}, 1 to {ends[1]}, 1 up, wait 2");
        }

        string rows = Stage.Rows(4, 4, pos => board.GetId(pos) > 0 ? $"{board.GetId(pos)}" : ".");
        Assert.Equal(expected, $"{rows} {(stage.Level.IsComplete ? "won" : "open")}");
        Assert.All(board.pieces.Where(piece => !piece.IsLoose), piece => Assert.Equal(board.XYPosition(piece.pos), piece.Transform.Position));
    }

    private static string Point(SceneComponent thing) => FormattableString.Invariant($"{thing.Transform.Position.X} {thing.Transform.Position.Y}");
}
