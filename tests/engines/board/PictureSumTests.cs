using Tamsel;
using Xunit;

namespace Tests;

public class PictureSumTests
{
    private const string Piece = """<BoxCollider size="1 1" offset="0 0" trigger="true"/><object name="Edge"/>""";

    /// <summary>One sum in the row y 4, at x -4, 0 and 4. The cards A, B and C wait below its slots, at y -4.</summary>
    private static string Board(int secondId) => $"""
        <object name="Sum">
          <IllustSumPuzzle/>
          <object at="-4 4"><BoxCollider size="1 1" offset="0 0"/><IllustSumPuzzleSlot answerId="1"/></object>
          <object at="0 4"><BoxCollider size="1 1" offset="0 0"/><IllustSumPuzzleSlot answerId="{secondId}"/></object>
          <object at="4 4"><BoxCollider size="1 1" offset="0 0"/><IllustSumPuzzleSlot answerId="3" isAnswer="true"/></object>
          <object name="A" at="-4 -4">{Piece}<IllustSumPuzzlePiece id="1" thickness="#Edge"/></object>
          <object name="B" at="0 -4">{Piece}<IllustSumPuzzlePiece id="{secondId}" thickness="#Edge"/></object>
          <object name="C" at="4 -4">{Piece}<IllustSumPuzzlePiece id="3" thickness="#Edge"/></object>
        </object>
        """;

    /// <summary>A second and a third card on the same slot, and one beside them.</summary>
    [Fact]
    public void A_refused_card_hides_none()
    {
        using Stage stage = new(Board(2));
        stage.Drag("-4 -4 to -4 4, 0 -4 to -3.9 4.2, 4 -4 to -4 4, -3.6 4.4 to -3 4.4");
        Assert.Equal("A -4 4, B -2.82 4.05, C -3.47 3.47", stage.PlacesOf("A", "B", "C"));
    }

    [Theory]
    [InlineData(2, "-4 -4 to -3.2 4", "A.. open")]
    [InlineData(2, "-4 -4 to -2.5 4", "... open")] // it touches no slot
    [InlineData(2, "-4 -4 to -4 4, 0 -4 to -4 4", "A.. open")] // the slot is taken
    [InlineData(2, "-4 -4 to -4 4, -4 4 to 0 4", ".A. open")]
    [InlineData(2, "-4 -4 to 0 4, 0 -4 to -4 4, 4 -4 to 4 4", "BAC solved")]
    [InlineData(2, "-4 -4 to 4 4, 0 -4 to 0 4, 4 -4 to -4 4", "CBA open")] // the result cannot change places
    [InlineData(1, "-4 -4 to -4 4, 0 -4 to 0 4, 4 -4 to 4 4", "ABC solved")] // the same picture twice
    public void A_card_takes_the_free_slot_it_touches(int secondId, string moves, string expected)
    {
        using Stage stage = new(Board(secondId));
        stage.Drag(moves);
        string row = string.Concat(stage["Sum"].GetAllBelow<IllustSumPuzzleSlot>().Select(slot => slot.piece?.Object.Name ?? "."));
        Assert.Equal(expected, $"{row} {(stage.Get<IllustSumPuzzle>().CheckComplete() ? "solved" : "open")}");
    }
}
