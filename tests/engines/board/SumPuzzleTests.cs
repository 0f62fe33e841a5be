using Tamsel;
using Xunit;

namespace Tests;

public class SumPuzzleTests
{
    /// <summary>The lower row and the left column are right from the start.</summary>
    private const string Board = """
        <object name="Sums">
          <SumPuzzle gridSize="2 2" tileSize="2 2" TargetNum="2" tileOn="Doll" tileOff="Doll" NumOnSprites="Doll Doll" NumOffSprites="Doll Doll"
              sumX="#X0 #X1" sumY="#Y0 #Y1"/>
          <board cell="2">
            one two
            lit one

            <object name="one" sprite="Doll"><SumPuzzleTile Num="1" bg="#one" image="#Digit"/><object name="Digit" sprite="Doll"/></object>
            <object name="two" use="#one"><SumPuzzleTile Num="2"/></object>
            <object name="lit" use="#two"><SumPuzzleTile IsOn="true"/></object>
          </board>
          <object name="X0" sprite="Doll"><SumPuzzleSumView sprite="#X0" IsColorMode="true"/></object>
          <object name="X1" use="#X0"/>
          <object name="Y0" use="#X0"/>
          <object name="Y1" use="#X0"/>
        </object>
        """;

    /// <summary>The lamps of the columns, then those of the rows.</summary>
    [Theory]
    [InlineData("5 5", "x.x.")] // beside the board
    [InlineData("-1 1", "..x.")] // too much puts a lamp out
    [InlineData("-1 1, -1 1", "x.x.")]
    [InlineData("-1 -1", "....")]
    [InlineData("1 1", "xxxx solved")] // two lines were never tapped
    public void A_lamp_burns_while_its_line_has_the_sum(string taps, string expected)
    {
        using Stage stage = new(Board);
        foreach (string tap in taps.Split(", "))
        {
            stage.Play($"wait 1, 1 down {tap}, 1 up, wait 2");
        }

        SumPuzzle puzzle = stage.Get<SumPuzzle>();
        string lamps = string.Concat(puzzle.sumX.Concat(puzzle.sumY).Select(view => view.IsOn ? 'x' : '.'));
        Assert.Equal(expected, lamps + (puzzle.CheckComplete() ? " solved" : ""));
    }
}
