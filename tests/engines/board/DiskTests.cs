using Tamsel;
using Xunit;

namespace Tests;

public class DiskTests
{
    /// <summary>Each disk has one 1. They fit when these meet, or when neither faces the other.</summary>
    private const string Board = """
        <object name="Disks">
          <RotateConnectPuzzle symbolImages="Doll Doll" effect="#SymbolFlash"/>
          <object use="SymbolFlash"/>
          <object name="A" use="SymbolDisk" at="-2 0">
            <RotateConnectPuzzleDisk Pos="0 0" CurrentDir="1"/>
            <part name="East"><RotateConnectPuzzleSymbol id="1"/></part>
          </object>
          <object name="B" use="SymbolDisk" at="2 0">
            <RotateConnectPuzzleDisk Pos="1 0"/>
            <part name="West"><RotateConnectPuzzleSymbol id="1"/></part>
          </object>
        </object>
        """;

    private const string TapA = "1 down -2 0, 1 up";
    private const string TapB = "1 down 2 0, 1 up";

    /// <summary>The result is the turn of each disk and how many symbols are lit; all eight are only when the puzzle is solved.</summary>
    [Theory]
    [InlineData(TapA, "0 0 8")]
    [InlineData($"{TapA}, wait 4, {TapA}", "0 0 8")] // a tap during a turn adds none
    [InlineData(TapB, "1 3 8")]
    [InlineData($"{TapA}, wait 4, {TapB}", "0 3 0")] // they fit only while B is already turning away
    public void Disks_are_solved_when_all_rest_and_fit(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play($"wait 1, {fingers}, wait 40");

        int lit = stage["Disks"].GetAllBelow<RotateConnectPuzzleSymbol>().Count(symbol => symbol.highlight.Object.Active);
        Assert.Equal(expected, $"{stage["A"].Get<RotateConnectPuzzleDisk>()!.CurrentDir} {stage["B"].Get<RotateConnectPuzzleDisk>()!.CurrentDir} {lit}");
    }
}
