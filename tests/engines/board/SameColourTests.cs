using Platform.Input;
using Tamsel;
using Xunit;

namespace Tests;

public class SameColourTests
{
    /// <summary>A button of the screen lies over the top right creature.</summary>
    private const string Board = """
        <object name="Archer"/>
        <object use="SameColour">
          <SamegameController size="3 3" step="3" colors="#FF0000 #00FF00" faces="Doll Doll"
              archer="#Archer" archerArrow="#Archer" ui="#Archer" arrowText="#Count">
            <data>
              1 . 1
              2 2 2
              1 1 2
            </data>
          </SamegameController>
        </object>
        <object name="Screen"><Canvas/>
          <object name="Count"><Label/></object>
          <object name="Cover" at="190 150" size="40 40"><Image/><Button/></object>
        </object>
        """;

    [Theory]
    [InlineData("1 down 1.9 3, 1 up", "1.1 222 112 3 Open")] // an empty cell
    [InlineData("1 down 3.8 3, 1 up", "1.1 222 112 3 Open")] // the button takes the touch
    [InlineData("lock, 1 down 0 0, 1 up", "1.1 222 112 3 Open")]
    [InlineData("1 down 0 3, 1 up", "..1 222 112 2 Open")] // a lone one costs an arrow too
    [InlineData("1 down 0 0, 1 up, 1 down 0 3, 1 up, wait 38, 1 down 3.8 0, 1 up", "..1 1.2 222 2 Open")] // taps during shot and fall
    [InlineData("1 down 0 1.5, 1 up, wait 80, 1 down 0 0, 1 up", "... ... ... 1 Won")] // groups join as they fall
    [InlineData("1 down 0 3, 1 up, wait 80, 1 down 0 1.5, 1 up, wait 80, 1 down 0 0, 1 up", "... ... ... 0 Won")] // the last arrow wins
    [InlineData("1 down 0 0, 1 up, wait 80, 1 down 0 0, 1 up, wait 80, 1 down 0 0, 1 up", "... ... ..1 0 Lost")] // columns do not close up
    public void An_arrow_takes_a_joined_group_and_the_rest_falls(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play($"{fingers}, wait 80");

        SamegameController board = stage.Get<SamegameController>();
        string rows = Stage.Rows(3, 3, pos => board.GetPiece(pos) is { } piece ? $"{piece.id}" : ".");
        Assert.Equal(expected, $"{rows} {board.arrowText.Text} {((IPlayable)stage.Level).Outcome}");
        Assert.All(board.pieces, piece => Assert.Equal(board.PosToVector3(piece.pos), piece.Transform.LocalPosition));
    }
}
