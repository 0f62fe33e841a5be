using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class JumpPuzzleTests
{
    /// <summary>Each floor is given by its power and where its arrow points, rows from the top. The hero starts on cell 0 0 to the right. The result
    /// tells where he ended and which floors are left.</summary>
    [Theory]
    [InlineData("2> 1> .. 1>", "2 0", "2> 1>")] // the floor that he starts from does not throw him
    [InlineData("1> 1< 1>", "1 0", "1>")] // it does later, and then he lands where a floor has sunk
    [InlineData("1> 3> 1> .. ..", "4 0", "1> 1>")]
    [InlineData("1> 1v/1> 1^", "1 0", "1> 1>")]
    public void Every_floor_throws_the_hero_on_once(string map, string expected, string left)
    {
        string[][] rows = [.. map.Split('/').Select(row => row.Split(' '))];
        string Patterns() => string.Concat(rows.SelectMany(row => row).Distinct().Where(name => name != "..").Select(name =>
            $"""<object name="{Name(name)}"><JumpPuzzleFloor power="{name[0]}" arrow="#Arrow"/><object name="Arrow"/></object>"""));
        using Stage stage = new($"""
            <object name="Board">
              <JumpPuzzle gridSize="{rows[0].Length} {rows.Length}" tileSize="1 1" startPos="0 0" startDir="1" player="#Hero" playerBody="#Body" playButton="#Play"/>
              <board cell="1">{string.Join('\n', rows.Select(row => string.Join(' ', row.Select(Name))))}
                {Patterns()}
              </board>
              <object name="Hero"><object name="Body"/></object>
            </object>
            <object name="Play"><TapAndAction/></object>
            """);
        List<JumpPuzzleFloor> floors = stage["Board"].GetAllBelow<JumpPuzzleFloor>();
        string Sign(JumpPuzzleFloor floor) => rows[rows.Length - 1 - floor.pos.Y][floor.pos.X];
        floors.ForEach(floor => floor.SetDir("^>v<".IndexOf(Sign(floor)[1])));
        stage["Play"].Get<TapAndAction>()!.Detect();
        stage.Run(240);
        JumpPuzzle board = stage.Get<JumpPuzzle>();
        Cell end = board.PointToGrid(stage["Hero"].Transform.LocalPosition);
        Assert.Equal((expected, left), ($"{end.X} {end.Y}", string.Join(' ', floors.Where(floor => !floor.IsDead).Select(Sign))));
    }

    private static string Name(string sign) => sign == ".." ? "." : $"F{sign[0]}{"^>v<".IndexOf(sign[1])}";
}
