using Tamsel;
using Xunit;

namespace Tests;

public class SokobanTests
{
    private const string Board = """
        <object name="Floor">
          <Sokoban gridSize="4 3" tileSize="2 2"/>
          <board cell="2">
            .  .  .  W
            P  C  .  T
            .  B  .  .

            <object name="P"><SokobanPlayer/></object>
            <object name="T"><SokobanTarget/></object>
            <object name="C"><SokobanObstacle type="Cup"/></object>
            <object name="B"><SokobanObstacle type="Box"/></object>
            <object name="W"><SokobanObstacle type="Wall"/></object>
          </board>
        </object>
        """;

    /// <summary>A move is the end of a swipe from the middle, or an undo. The result tells the board and how many positions are recorded.</summary>
    [Theory]
    [InlineData("0.9 0", "...W PC.. .B.. 1 open")]
    [InlineData("6 0", "...W .PC. .B.. 2 open")] // one cell for a swipe, however long
    [InlineData("2 2", "...W .PC. .B.. 2 open")] // a tie is horizontal
    [InlineData("-2 0", "...W PC.. .B.. 1 open")] // the edge
    [InlineData("0 2, 2 0, 0 -2", ".P.W .C.. .B.. 3 open")] // two things in a row
    [InlineData("0 2, 2 0, 2 0, 2 0", "..PW .C.. .B.. 4 open")] // a wall
    [InlineData("0 -2, 2 0, 0 2", ".C.W .P.. ..B. 4 stuck")]
    [InlineData("undo", "...W PC.. .B.. 1 open")]
    [InlineData("0 -2, 2 0, 0 2, undo, undo, 0 2", "...W PC.. .B.. 3 open")] // a new move drops what was undone
    [InlineData("2 0, 2 0, undo", "...W ..PC .B.. 3 won")]
    public void A_swipe_moves_the_hero_and_what_he_can_push(string moves, string expected)
    {
        using Stage stage = new(Board);
        Sokoban board = stage.Get<Sokoban>();
        foreach (string move in moves.Split(", "))
        {
            if (move == "undo")
            {
                board.Undo();
                continue;
            }

            stage.Drag($"0 0 to {move}");
            stage.Run(10);
        }

        string rows = Stage.Rows(4, 3, pos => pos == board.player.Pos ? "P" : board.GetObstacle(pos)?.Object.Name ?? ".");
        Assert.Equal(expected, $"{rows} {board.histories.Count} {(stage.Level.IsComplete ? "won" : board.IsStuck ? "stuck" : "open")}");
        Assert.All(board.obstacles, o => Assert.Equal(board.GridToPoint(o.Pos), o.Transform.LocalPosition));
    }
}
