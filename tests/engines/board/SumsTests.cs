using Tamsel;
using Xunit;

namespace Tests;

public class SumsTests
{
    /// <summary>The blanks of the first sum are at -4.9, -1 and 2.9, at a height of 3.4.</summary>
    private const string Board = """
        <object use="Sums"/>
        <object use="SumSheep" at="-4 -9"><CalcGameDragCell num="1" controller="#Sums"/></object>
        <object use="SumSheep" at="4 -9"><CalcGameDragCell num="2" controller="#Sums"/></object>
        """;

    [Theory]
    [InlineData("-4 -9 to -2.8 3.4", ".1.")] // it touches two blanks
    [InlineData("-4 -9 to -1 3.4, 4 -9 to -2.8 3.4", "21.")] // the nearer one is full
    [InlineData("-4 -9 to -1 3.4, 4 -9 to -1 3.4", ".1.")]
    [InlineData("-4 -9 to -1 3.4, -1 3.4 to 2.9 3.4", "..1")]
    [InlineData("-4 -9 to -1 3.4, -1 3.4 to 0 9, -4 -9 to -4.9 3.4", "1..")] // it went home
    [InlineData("-4 -9 to -1 3.4 pause", "...")]
    public void A_tile_takes_the_nearest_empty_blank_it_touches(string moves, string expected)
    {
        using Stage stage = new(Board);
        stage.Drag(moves);
        Assert.Equal(expected, string.Concat(stage.Get<CalcGameController>().answerCells.Take(3).Select(box => box.isNum ? $"{box.num}" : ".")));
    }
}
