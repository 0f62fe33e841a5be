using Tamsel;
using Xunit;

namespace Tests;

public class PackingTests
{
    /// <summary>A box from 0 0 to 6 4, a corner piece at -5 -5 and its counterpart at 3 -5, whose anchor is not its pivot.</summary>
    private const string Box = """
        <object name="Box">
          <PackingBox Size="3 2" origin="#Box" items="#One #Two" checkerBoxTemplate="#PackingMarker"/>
          <object use="PackingMarker"/>
          <object name="One" at="-5 -5" sprite="Doll">
            <PackingItem id="1" cells="0 0, 1 0, 0 1" center="#Anchor" sr="#One" interaction="Drag" FixedOrder="true"/><object name="Anchor"/>
          </object>
          <object name="Two" use="#One" at="2 -6"><PackingItem id="2" cells="0 0, -1 0, 0 -1"/><part name="Anchor" at="1 1"/></object>
        </object>
        """;

    [Fact]
    public void An_item_that_finds_no_room_hides_no_smaller_one()
    {
        using Stage stage = new(Box.Replace("0 0, -1 0, 0 -1", "0 0"));
        stage.Play("1 down -5 -5, 1 to 3 -5, 1 up");
        Assert.Equal("One 2.23 -3.71, Two 2 -6", stage.PlacesOf("One", "Two"));
    }

    [Theory]
    [InlineData("-5 -5 to 0.1 0.1", "1.. 11. One 1 1, Two 2 -6 open")]
    [InlineData("-5 -5 to -0.1 1", "... ... One -0.1 1, Two 2 -6 open")] // left of the box
    [InlineData("-5 -5 to 5 1", "... ... One 5 1, Two 2 -6 open")] // a cell sticks out
    [InlineData("-5 -3 to 1 3", "1.. 11. One 1 1, Two 2 -6 open")] // taken by another cell
    [InlineData("-3 -3 to 3 3", "... ... One -5 -5, Two 2 -6 open")] // its notch is no part of it
    [InlineData("-5 -5 to 1 1, 1 1 to 1.5 1.5", "1.. 11. One 1 1, Two 2 -6 open")] // back on its own cells
    [InlineData("-5 -5 to 1 1, 1 1 to -4 1", "... ... One -4 1, Two 2 -6 open")] // out again
    [InlineData("-5 -5 to 3 1, 3 -5 to 5 3", ".1. .11 One 3 1, Two 4 2 open")] // in the way
    [InlineData("-5 -5 to 1 1, 3 -5 to 3 3, 1 3 to 3.5 3.5", "122 112 One 1 1, Two 4 2 won")] // who was refused lies on top
    public void An_item_is_packed_where_all_its_cells_are_free(string moves, string expected)
    {
        using Stage stage = new(Box);
        foreach (string[] ends in moves.Split(", ").Select(move => move.Split(" to ")))
        {
            stage.Play($"1 down {ends[0]}, 1 to {ends[1]}, 1 up, wait 2");
        }

        PackingBox box = stage.Get<PackingBox>();
        string rows = Stage.Rows(3, 2, pos => box.GetData(pos) > 0 ? $"{box.GetData(pos)}" : ".");
        Assert.Equal(expected, $"{rows} {stage.PlacesOf("One", "Two")} {(stage.Level.IsComplete ? "won" : "open")}");
    }
}
