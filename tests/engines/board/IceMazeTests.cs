using Tamsel;
using Xunit;

namespace Tests;

public class IceMazeTests
{
    /// <summary>The maze is one row, and a move is the end of a swipe from the middle. The result tells the hero's column.</summary>
    [Theory]
    [InlineData("P . . Wall", "1.9 0", "0 open")]
    [InlineData("P . . Wall", "3 3", "2 open")] // a tie is horizontal
    [InlineData("P Wall", "2 0", "0 open")]
    [InlineData("P . .", "2 0", "3 lost")] // over the edge
    [InlineData("P Hole Stairs", "2 0", "1 lost")]
    [InlineData("P Enemy Sword", "2 0", "1 lost")]
    [InlineData("P Sword Enemy Enemy . Stairs", "2 0", "5 won")] // the sword lasts
    [InlineData("P . Door Stairs", "2 0", "1 open")]
    [InlineData("P Key Key Door . Door Stairs", "2 0", "4 open")] // he holds one key, and it opens one door
    [InlineData("Wall . P Key Door . Wall", "2 0, -2 0", "1 open")] // back through the open door, and over his start
    public void The_hero_slides_until_something_stops_him(string row, string moves, string expected)
    {
        string things = string.Concat(row.Split(' ').Distinct().Where(name => name is not ("P" or "."))
            .Select(name => $"""<object name="{name}"><IceMazeObject type="{name}"/><NoiseDead/></object>"""));
        using Stage stage = new($"""
            <object name="Maze">
              <IceMaze gridSize="{row.Split(' ').Length} 1" tileSize="2 2" player="#P"/>
              <board cell="2">
                {row}

                <object name="P"><IceMazePlayer dead="#P"/><NoiseDead/></object>
                {things}
              </board>
            </object>
            """);
        foreach (string move in moves.Split(", "))
        {
            stage.Drag($"0 0 to {move}");
            stage.Run(150);
        }

        Level level = stage.Level;
        Assert.Equal(expected, $"{stage.Get<IceMazePlayer>().Pos.X} {(level.IsComplete ? "won" : level.IsFailed ? "lost" : "open")}");
        Assert.Equal(level.IsFinished, level.disableInput);
    }
}
