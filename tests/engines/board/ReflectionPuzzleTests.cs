using Tamsel;
using Xunit;

namespace Tests;

public class ReflectionPuzzleTests
{
    /// <summary>The board's cells are 2 wide, and its middle one lies at 0 0. The arrow comes in from the left of the middle row. c is a crow, C one
    /// with two lives and x a cell without room. "/" waits at -2 -6, and two "\" at 2 -6 and 5 -6.</summary>
    [Theory]
    [InlineData("... .c. ...", "", "/ -2 -6, \\ 2 -6, | 5 -6 won")] // straight through
    [InlineData("..c ... ...", "", "/ -2 -6, \\ 2 -6, | 5 -6 lost")]
    [InlineData("..c ... ...", "-2 -6 to 2.4 0.4", "/ 2 0, \\ 2 -6, | 5 -6 won")]
    [InlineData("... ... ..c", "2 -6 to 2 0", "/ -2 -6, \\ 2 0, | 5 -6 won")]
    [InlineData("... .c. ...", "-2 -6 to 0 0", "/ -2 -6, \\ 2 -6, | 5 -6 won")] // no room beside a crow
    [InlineData("..x .c. ...", "-2 -6 to 2 2", "/ -2 -6, \\ 2 -6, | 5 -6 won")]
    [InlineData("... ... c..", "2 -6 to 0 0, -2 -6 to 0 0", "/ -2 -6, \\ 0 0, | 5 -6 lost")] // nor beside a mirror
    [InlineData("... ... c..", "2 -6 to 0 0, 0 0 to 0.4 0.4, -2 -6 to 0 -2", "/ 0 -2, \\ 0 0, | 5 -6 won")] // down and to the left
    [InlineData("... ... c..", "2 -6 to 0 0, 0 0 to 0 -6", "/ -2 -6, \\ 2 -6, | 5 -6 lost")] // taken back
    [InlineData("... .xc ...", "", "/ -2 -6, \\ 2 -6, | 5 -6 lost")] // the arrow stops there
    [InlineData("... .C. ...", "", "/ -2 -6, \\ 2 -6, | 5 -6 lost")] // one hit is not enough
    public void The_arrow_follows_the_mirrors_through_everybody_in_its_way(string map, string moves, string expected)
    {
        string[] rows = map.Split(' ');
        string blocked = map.Contains('x') ? $"disablePoses=\"{map.IndexOf('x') % 4} {2 - (map.IndexOf('x') / 4)}\"" : "";
        using Stage stage = new($"""
            <object>
              <ReflectionPuzzle gridSize="3 3" tileSize="2 2" StartPos="-1 1" StartDir="1 0" {blocked}
                  PlayButton="#Loose" arrow="#Arrow" arrowBody="#Arrow" highlight="#Marker"/>
              <object name="Loose" at="-5 5" sprite="Doll"><TapAndAction interaction="Touch" FixedOrder="true"/></object>
              <object name="Arrow"/><object name="Marker"/>
              <board cell="2">{string.Join('\n', rows.Select(row => string.Join(' ', row.Replace('x', '.').ToCharArray())))}
                <object name="c"><ReflectionPuzzleEnemy dead="#c"/><NoiseDead/></object>
                <object name="C" use="#c"><ReflectionPuzzleEnemy hp="2"/></object>
              </board>
              <object name="Slash" at="-2 -6" sprite="Doll"><ReflectionPuzzleMirror interaction="Drag" FixedOrder="true"/></object>
              <object name="Backslash" use="#Slash" at="2 -6"><ReflectionPuzzleMirror dir="-1"/></object>
              <object name="Spare" use="#Backslash" at="5 -6"/>
            </object>
            """);
        foreach (string[] ends in moves.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(move => move.Split(" to ")))
        {
            stage.Play($"1 down {ends[0]}, 1 to {ends[1]}, 1 up, wait 2");
        }

        stage.Play("1 down -5 5, 1 up, wait 120");
        string places = stage.PlacesOf("Slash", "Backslash", "Spare").Replace("Slash", "/").Replace("Backslash", "\\").Replace("Spare", "|");
        Assert.Equal(expected, $"{places} {(stage.Level.IsComplete ? "won" : stage.Level.IsFailed ? "lost" : "open")}");
    }
}
