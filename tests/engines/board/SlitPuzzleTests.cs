using Tamsel;
using Xunit;

namespace Tests;

public class SlitPuzzleTests
{
    private const string Board = """
        <object name="Strips">
          <SlitPuzzle Size="2"/>
          <object name="A" sprite="Doll">
            <SlitPuzzlePiece interaction="Drag" FixedOrder="true" Id="2" image="#A"/>
            <BoxCollider size="4 2" offset="0 0"/>
          </object>
          <object name="B" use="#A" at="0 2"><SlitPuzzlePiece Pos="1" Id="0"/></object>
          <object name="C" use="#A" at="0 4"><SlitPuzzlePiece Pos="2" Id="1"/></object>
        </object>
        """;

    /// <summary>The result is the height of each strip, and whether they are in order.</summary>
    [Theory]
    [InlineData("1 down 0 0, 1 to 0 0.5", "0.5 1.5 4 False")] // the neighbour comes to meet it
    [InlineData("1 down 0 0, 1 to 0 0.5, 1 up", "0 2 4 False")]
    [InlineData("1 down 0 0, 1 to 0 1.5, wait 2, 1 up", "2 0 4 False")]
    [InlineData("1 down 0 0, 1 to 0 -3", "0 2 4 False")] // no way out at the bottom
    [InlineData("1 down 0 0, 1 to 0 9, wait 2, 1 up", "4 0 2 True")] // a flick over two rows and beyond
    [InlineData("1 down 0 4, 1 to 0 -5, wait 2, 1 up", "2 4 0 False")]
    public void A_dragged_strip_changes_places_with_those_it_passes(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play($"wait 1, {fingers}, wait 2");

        SlitPuzzle puzzle = stage.Get<SlitPuzzle>();
        IEnumerable<string> heights = puzzle.pieces.Select(piece => FormattableString.Invariant($"{piece.Transform.Position.Y:0.#}"));
        Assert.Equal(expected, $"{string.Join(' ', heights)} {puzzle.CheckComplete()}");
    }
}
