using Tamsel;
using Xunit;

namespace Tests;

public class DrawingBoardTests
{
    /// <summary>One pair lies at the left and right of the middle, the other above and below it.</summary>
    private const string Board = """
        <object name="West" at="-3 0"><BoxCollider size="1.9 1.9"/></object>
        <object name="East" use="#West" at="3 0"/>
        <object name="North" use="#West" at="0 3"/>
        <object name="South" use="#West" at="0 -3"/>
        <object name="Sand">
          <DrawingBoard walkTime="0.1">
            <connectionDatas id="1" startCol="#West" goalCol="#East"/>
            <connectionDatas id="2" startCol="#North" goalCol="#South"/>
          </DrawingBoard>
          <DrawingBoardInk/>
        </object>
        """;

    private const string Across = "1 down -3 0, 1 to 3 0, 1 up";

    [Theory]
    [InlineData(Across, "1 open")]
    [InlineData("1 down 3 0, 1 to -3 0, 1 up", " open")] // not from the goal
    [InlineData("1 down -3 0, 1 to 0 0, 1 up, 1 down 0 0, 1 to 3 0, 1 up", "1 open")] // a line is taken up again
    [InlineData("1 down -3 0, 1 to 0 0, 1 up, 1 down 1.5 0, 1 to 3 0, 1 up", " open")] // but not beyond its end
    [InlineData("1 down -3 0, 1 to 0 3, 1 up", " lost")] // another pair's area
    [InlineData(Across + ", 1 down 0 3, 1 to 0 -3, 1 up", "1 lost")] // however fast the line is crossed
    [InlineData(Across + ", 1 down 0 3, 1 to 8 3, 1 to 8 -3, 1 to 0 -3, 1 up", "1 open")] // no way leads round the board
    [InlineData(Across + ", 1 down 0 3, 1 to 5 3, 1 to 5 -3, 1 to 0 -3, 1 up", "12 won")]
    public void Lines_join_their_pairs_and_must_touch_nothing_else(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play($"wait 1, {fingers}, wait 20");

        string joined = string.Concat(stage.Get<DrawingBoard>().connectionDatas.Where(pair => pair.IsConnected).Select(pair => pair.id));
        Assert.Equal(expected, $"{joined} {(stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "open")}");
    }
}
