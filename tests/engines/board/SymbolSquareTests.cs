using Tamsel;
using Xunit;

namespace Tests;

public class SymbolSquareTests
{
    /// <summary>The middle of the upper left cell is at 0 0. Two strips 1 2 and 2 1 lie across, one 1 2 down.</summary>
    private const string Board = """
        <object name="Square">
          <SymbolGameBoard boardSize="2"/>
          <board cell="2.3" first="0 -2.3">
            o o
            o o

            <object name="o" use="SymbolCell"/>
          </board>
        </object>
        <object name="A" at="-5 9">
          <SymbolDragPiece board="#Square" IsHorizontal="true"/>
          <object name="One" use="SymbolCell"><SymbolPiece id="1"/></object>
          <object name="Two" use="SymbolCell" at="2.3 0"><SymbolPiece id="2"/></object>
        </object>
        <object use="#A" at="-5 6"/>
        <object use="#A" at="-5 3"><part name="One" at="2.3 0"/><part name="Two" at="0 0"/></object>
        <object use="#A" at="-5 -3"><SymbolDragPiece IsHorizontal="false"/><part name="Two" at="0 -2.3"/></object>
        """;

    [Theory]
    [InlineData("-5 9 to 0.8 0.8", "12 00")]
    [InlineData("-5 9 to 2 0", "00 00")] // over the edge
    [InlineData("-5 -3 to 2.3 0", "01 02")]
    [InlineData("-5 9 to 0 0, -5 -3 to 2.3 0", "12 00")] // over another strip
    [InlineData("-5 9 to 0 0, 0 0 to 0.3 0", "12 00")] // back on its own cells
    [InlineData("-5 9 to 0 0, 0 0 to -5 -8, -5 3 to 0 0, -5 9 to -5 -8", "21 00")] // who went home frees no cell again
    [InlineData("-5 9 to 0 0 pause", "00 00")]
    [InlineData("-5 9 to 0 0, -5 6 to 0 -2.3", "12 12")] // only the columns are wrong
    [InlineData("-5 9 to 0 0, -5 3 to 0 -2.3", "12 21 solved")]
    public void A_strip_needs_empty_cells_for_its_whole_length(string moves, string expected)
    {
        using Stage stage = new(Board);
        stage.Drag(moves);
        SymbolGameBoard board = stage.Get<SymbolGameBoard>();
        Assert.Equal(expected, Stage.Rows(2, 2, pos => $"{board.GetPiece(pos.X, pos.Y)!.id}") + (board.CheckComplete() ? " solved" : ""));
    }
}
