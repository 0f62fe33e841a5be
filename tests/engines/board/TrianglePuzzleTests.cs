using Tamsel;
using Xunit;

namespace Tests;

public class TrianglePuzzleTests
{
    /// <summary>Four spots in a row, of which the right two are the answer, and three moves.</summary>
    private const string Board = """
        <object>
          <TrianglePuzzle counter="#Moves"/>
          <object at="-6 0"><TrianglePuzzleGrid/></object>
          <object at="-2 0"><TrianglePuzzleGrid/></object>
          <object at="2 0"><TrianglePuzzleGrid IsAnswer="true"/></object>
          <object at="6 0"><TrianglePuzzleGrid IsAnswer="true"/></object>
          <object name="A" sprite="Doll" at="-5.5 0.5"><TrianglePuzzlePiece interaction="Drag"/></object>
          <object name="B" use="#A" at="-2 0"/>
        </object>
        <object name="Moves" at="0 8">
          <TrianglePuzzleCounter points="#Moves" closeImage="Doll"/>
          <object sprite="Doll"/><object sprite="Doll"/><object sprite="Doll"/>
        </object>
        """;

    [Theory]
    [InlineData("-6 0 to 2.5 0.5", "A 2 0, B -2 0, 2 left")]
    [InlineData("-6 0 to 2 1.5", "A -6 0, B -2 0, 3 left")] // it does not cover the spot
    [InlineData("-6 0 to -2 0", "A -6 0, B -2 0, 3 left")] // the spot is taken
    [InlineData("-6 0 to -5.5 0", "A -6 0, B -2 0, 3 left")] // its own spot
    [InlineData("-6 0 to 2 0, 2 0 to 2 5", "A 2 0, B -2 0, 2 left")] // a refused piece returns to its last spot
    [InlineData("-6 0 to 2 0, 2 0 to 6 0, -2 0 to 2 0", "A 6 0, B 2 0, solved")] // with the last move
    [InlineData("-6 0 to 2 0, 2 0 to 6 0, -2 0 to -6 0", "A 6 0, B -6 0, lost")]
    public void Only_a_change_of_spot_costs_a_move(string moves, string expected)
    {
        using Stage stage = new(Board);
        foreach (string[] ends in moves.Split(", ").Select(move => move.Split(" to ")))
        {
            stage.Play($"1 down {ends[0]}, 1 to {ends[1]}, 1 up, wait 35");
        }

        TrianglePuzzle puzzle = stage.Get<TrianglePuzzle>();
        string result = stage.Level.IsFailed ? "lost" : puzzle.IsComplete ? "solved" : $"{puzzle.counter.MovesLeft} left";
        Assert.Equal(expected, $"{stage.PlacesOf("A", "B")}, {result}");
    }
}
