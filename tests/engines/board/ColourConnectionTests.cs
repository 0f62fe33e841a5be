using Platform.Draw;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class ColourConnectionTests
{
    private const string Board = """
        <object name="Grid">
          <ConnectGameController interaction="Drag" ColorCount="2" icons="Doll Doll" lineTemplates="#Line #Line" snapDistance="0.4" snapSound="ConnectCell/Snap"/>
          <BoxCollider size="10 10"/>
          <object name="Line"><LineRenderer/></object>
          <board cell="1" first="0 0">
            o o o o
            a b a o
            o b o o

            <object name="o" use="ConnectCell"/>
            <object name="a" use="ConnectCell"><ConnectGamePoint id="1"/></object>
            <object name="b" use="ConnectCell"><ConnectGamePoint id="2"/></object>
          </board>
        </object>
        """;

    /// <summary>A stroke is the cells under the finger, each as column and row. A dash keeps the finger down at the end.</summary>
    [Theory]
    [InlineData("01", ".... .... .... open")] // only touched
    [InlineData("02 12", ".... .... .... open")] // begun on an empty cell
    [InlineData("01 12 22", ".... .... .... open")] // no diagonal, no leap
    [InlineData("01 11 02", "1... 1... .... open")] // another symbol is passed over
    [InlineData("11 12, 01 02 12", "12.. 12.. .... open")] // and so is another path
    [InlineData("01 02 12 22 12", "11.. 1... .... open")]
    [InlineData("01 02 12 22 21 31", "111. 1.1. .... open")] // the partner ends the stroke
    [InlineData("01 02 12 22 21, 12", "11.. 1... .... open")]
    [InlineData("01 02 12 22 21, 21 -", ".... ..1. .... open")] // the old line goes at once
    [InlineData("01 02 12 22 21, 11 10", "111. 121. .2.. solved")]
    public void A_path_follows_the_finger_from_cell_to_cell(string strokes, string expected)
    {
        using Stage stage = new(Board);
        ConnectGameController board = stage.Get<ConnectGameController>();
        string outcome = "open";
        board.completeCallback = () => outcome = "solved";
        foreach (string[] cells in strokes.Split(", ").Select(stroke => stroke.Split(' ')))
        {
            IEnumerable<string> moves = cells.Where(cell => cell != "-").Select((cell, i) => $"1 {(i == 0 ? "down" : "to")} {cell[0]} {cell[1]}");
            stage.Play($"wait 1, {string.Join(", ", moves)}{(cells[^1] == "-" ? "" : ", 1 up")}");
        }

        Dictionary<Cell, int> ids = board.snapPoints.Cast<ConnectGamePoint>().ToDictionary(cell => cell.pos, cell => cell.currentId);
        Assert.Equal(expected, $"{Stage.Rows(4, 3, pos => ids[pos] > 0 ? $"{ids[pos]}" : ".")} {outcome}");
        int steps = ids.Values.Where(id => id > 0).GroupBy(id => id).Sum(path => path.Count() - 1);
        Assert.Equal(steps, board.Object.GetAllBelow<LineRenderer>().Count(line => line.Points.Count > 0));
    }
}
