using Tamsel;
using Xunit;

namespace Tests;

public class CrosswordTests
{
    /// <summary>Two slots across, joined on the left by one down; the middle of the upper left cell is at 0 0. The words wait at half their size.</summary>
    private static readonly string Board = $"""
        <object name="Grid">
          <CrosswordBoard draggingPieces="#Words"/>
          <board cell="1.55" first="0 -3.1">
            o o
            o .
            o o

            <object name="o" use="CrosswordCell"/>
          </board>
        </object>
        <object name="Words">{Word("12", "-5 8", true)}{Word("45", "-5 6", true)}{Word("134", "-5 4", false)}</object>
        """;

    [Theory]
    [InlineData("-5 8 to 0.4 0.4", "12....")]
    [InlineData("-5 8 to 0 -1.4", "12....")] // it touches both slots
    [InlineData("-5 8 to 0 -1.7", "...12.")]
    [InlineData("-5 8 to 5 0", "......")]
    [InlineData("-5 4 to 1.7 0", "......")] // a word down takes no slot across
    [InlineData("-5 4 to 0 0, -5 6 to 0 0", "1.34..")] // the first letters disagree
    [InlineData("-5 4 to 0 0, -5 8 to 0 0, 1.55 0 to 6 6", "1.34..")] // the shared letter stays
    [InlineData("-5 8 to 0 0 pause", "......")]
    [InlineData("-5 4 to 0 0, -5 8 to 0 0, -5 6 to 0 -3.1", "12345!")]
    public void A_word_takes_the_nearest_slot_that_agrees_with_it(string moves, string expected)
    {
        using Stage stage = new(Board);
        stage.Drag(moves);
        CrosswordBoard board = stage.Get<CrosswordBoard>();
        string letters = string.Concat(board.pieces.OrderByDescending(cell => cell.pos.Y).Select(cell => cell.LetterId < 0 ? "." : $"{cell.LetterId}"));
        Assert.Equal(expected, letters + (board.IsComplete ? "!" : "."));
        Assert.DoesNotContain(board.pieces, cell => cell.highlight.Enabled);
        Assert.All(board.draggingPieces, word => Assert.Equal(word.MyAnswer is null ? 0.5f : 1, word.Transform.LocalScale.X));
    }

    private static string Word(string letters, string at, bool isAcross) =>
        $"""<object at="{at}" scale="0.5"><CrosswordDraggingPiece board="#Grid" IsHorizontal="{(isAcross ? "true" : "false")}"/>"""
        + string.Concat(letters.Select((id, i) => FormattableString.Invariant(
            $"""<object use="CrosswordCell" at="{(isAcross ? i * 1.55 : 0)} {(isAcross ? 0 : i * -1.55)}"><CrosswordPiece LetterId="{id}"/></object>""")))
        + "</object>";
}
