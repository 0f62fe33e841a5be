using Tamsel;
using Xunit;

namespace Tests;

public class BoxedInTests
{
    /// <summary>Cells are 2 wide, so their middles lie at -3, -1, 1 and 3. A and B are the player's, P is a post of one cell.</summary>
    private const string Board = """
        <object name="Yard">
          <HakoiriPuzzleController gridSize="4 4" tileSize="2 2"/>
          <board cell="2">
            P V . .
            B . . .
            . . . .
            A . W .

            <object name="A" use="BoxedInBlock"><HakoiriPuzzlePiece IsHorizontal="true" IsPlayer="true" GoalPos="3 0"/></object>
            <object name="B" use="BoxedInBlock"><HakoiriPuzzlePiece IsHorizontal="true" IsPlayer="true" GoalPos="3 2"/></object>
            <object name="P" use="BoxedInBlock"><HakoiriPuzzlePiece IsHorizontal="true" size="1"/></object>
            <object name="V" use="BoxedInBlock"><HakoiriPuzzlePiece size="1"/></object>
            <object name="W" use="BoxedInBlock"><HakoiriPuzzlePiece/></object>
          </board>
        </object>
        """;

    private const string SendB = "1 down -3 1, 1 to -1 1, 1 to 1 1, 1 up, wait 120";

    [Theory]
    [InlineData("1 down -3 -3, 1 to -3 -1, 1 up", "PV.. BB.. ..W. AAW. open")] // not across its length
    [InlineData("1 down -3 3, 1 to 3 3, 1 up", "PV.. BB.. ..W. AAW. open")] // not through a neighbour, however fast
    [InlineData("1 down -3 1, 1 to 3 1, 1 up", "PV.. .BB. ..W. AAW. open")] // one cell a frame
    [InlineData("1 down -3 1, 1 to -2.1 1, 1 up", "PV.. BB.. ..W. AAW. open")] // less than half a cell
    [InlineData("1 down -3 1, 1 to -1 1, 1 up, 1 down 1 -3, 1 to 1 3, 1 up", "PV.. .BB. ..W. AAW. open")]
    [InlineData("1 down 1 -3, 1 to 1 -1, 1 up, 1 down 1 1, 1 to 1 5, 1 up", "PVW. BBW. .... AA.. open")] // a swipe goes right up to the wall
    [InlineData("1 down -3 1, 1 to -1 1, 1 to 1 1, lock, 1 up, wait 120", "PV.. BB.. ..W. AAW. open")] // a pause is no move
    [InlineData(SendB, "PV.. .... ..W. AAW. open")]
    [InlineData(SendB + ", 1 down 1 -3, 1 to 1 -1, 1 up, 1 down -3 -3, 1 to -1 -3, 1 to 1 -3, 1 up, wait 120", "PV.. ..W. ..W. .... won")]
    public void Blocks_slide_along_their_length_until_the_last_player_is_out(string fingers, string expected)
    {
        using Stage stage = new(Board);
        HakoiriPuzzleController yard = stage.Get<HakoiriPuzzleController>();
        stage.Play($"wait 1, {fingers}, wait 2");

        string rows = Stage.Rows(4, 4, cell => yard.GetPiece(cell)?.Object.Name ?? ".");
        Assert.Equal(expected, $"{rows} {(stage.Level.IsComplete ? "won" : "open")}");
        Assert.All(yard.pieces, block => Assert.Equal(yard.GridToPoint(block.pos), block.Transform.LocalPosition));
    }
}
