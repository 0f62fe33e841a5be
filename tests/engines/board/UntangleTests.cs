/*
 * Drags the points of a thread figure and checks which threads are coloured as crossing and
 * whether the level is won. Both tests share one scene, in which the threads follow the order of
 * the connects list.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class UntangleTests
{
    /// <summary>A ring of four threads, of which the first and the third cross.</summary>
    private const string Board = """
        <object>
          <UntanglePuzzle lines="#Thread" connects="1 2, 2 3, 3 4, 4 1" crossColor="#FF0000"/>
          <object name="Thread"><LineRenderer/></object>
          <object name="P1" at="-3 -3"><UntanglePuzzlePoint id="1"/><BoxCollider size="1 1" trigger="true"/></object>
          <object name="P2" use="#P1" at="3 3"><UntanglePuzzlePoint id="2"/></object>
          <object name="P3" use="#P1" at="3 -3"><UntanglePuzzlePoint id="3"/></object>
          <object name="P4" use="#P1" at="-3 3"><UntanglePuzzlePoint id="4"/></object>
        </object>
        """;

    /// <summary>The result has an x for each tangled thread.</summary>
    [Theory]
    [InlineData("3 3 to 4 4", "x.x.")]
    [InlineData("3 3 to 0 -6", ".... won")]
    [InlineData("3 -3 to -6 -2", ".x.x")] // other threads cross now
    public void Only_a_figure_without_crossings_wins(string moves, string expected)
    {
        using Stage stage = new(Board);
        stage.Drag(moves);
        UntanglePuzzle puzzle = stage.Get<UntanglePuzzle>();
        // The x marks stand in the order of connects. With point 3 at -6 -2, the second thread (2
        // to 3) crosses the fourth (4 to 1) near -3 -0.3, which gives ".x.x".
        string threads = string.Concat(puzzle.lines.Select(line => line.StartColor == puzzle.crossColor ? 'x' : '.'));
        Assert.Equal(expected, threads + (stage.Level.IsComplete ? " won" : ""));
    }

    [Fact]
    public void Points_in_one_row_along_the_border_are_still_tangled()
    {
        using Stage stage = new(Board);
        stage.Drag("3 3 to 7.1 6, 3 -3 to 7.1 -6, -3 3 to 7.1 2, -3 -3 to 7.1 -2");
        // This secures the premise: if the points had different x values, the threads would not
        // lie on one line, and the check below would prove nothing about overlapping ones.
        Assert.Single(stage.Get<UntanglePuzzle>().points.DistinctBy(point => point.Transform.Position.X));
        Assert.False(stage.Level.IsComplete);
    }
}
