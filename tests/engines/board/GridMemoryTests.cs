using Tamsel;
using Xunit;

namespace Tests;

public class GridMemoryTests
{
    /// <summary>Three tiles at x -2, 0 and 2: first the left one, then both ends, then the middle.</summary>
    private const string Board = """
        <object name="CloseUp">
          <DoorPuzzle controller="#CloseUp"/>
          <DoorPuzzleController world="#Bell" puzzle="#CloseUp" fade="#Fade"/>
          <object name="Fade" hidden="true"><Canvas/><CanvasGroup/><FadeCanvas fade="#Fade"/></object>
        </object>
        <object name="Bell" at="0 -8" sprite="Doll"><SpriteButton interaction="Touch"/></object>
        <object name="Grid">
          <GridMemoryGame gridSize="3 1" tileSize="2 2" sampleButton="#Bell" doorPuzzle="#CloseUp">
            <answer poses="0 0"/>
            <answer poses="0 0, 2 0"/>
            <answer poses="1 0"/>
          </GridMemoryGame>
          <board cell="2">
            lid lid lid

            <object name="lid"><GridMemoryTile tileOn="#On" tileOff="#On" tileMiss="#On"/><object name="On"/></object>
          </board>
        </object>
        <object name="Hands"><GridMemoryGameInput game="#Grid"/><BoxCollider size="10 4" offset="0 0"/></object>
        """;

    /// <summary>Finger 1 has entered the first step and still lies on the left tile.</summary>
    [Theory]
    [InlineData("1 up, 1 down -2 0, 2 down 2 0, 1 up, 2 up", 2)]
    [InlineData("1 up, 1 down -2 0, 1 up", 0)] // lifted too early
    [InlineData("1 up, 1 down -2 0, 1 to 0 0, 1 up, 1 down 2 0", 0)] // sliding off does not keep the tile down
    [InlineData("2 down -2 0, 1 up, 3 down 2 0", 2)] // the finger of an earlier step may go
    [InlineData("2 down 2 0, 3 down 2 0", 0)] // one tile twice
    [InlineData("2 down 0 0", 0)]
    [InlineData("2 down 4 0", 1)] // beside the grid
    [InlineData("2 down 2 0, pause, 1 up and 2 up, resume, 1 down 2 0, 2 down -2 0", 2)] // a dialog is no miss
    [InlineData("1 up, 1 down 0 -8, 1 up", 0)] // the sample begins the entry anew
    [InlineData("2 down -2 0, 3 down 2 0, 4 down 0 0 and 5 down 2 0", 3)]
    public void A_step_counts_when_all_its_tiles_are_down_together(string fingers, int steps)
    {
        using Stage stage = new(Board);
        stage.Play($"wait 1, 1 down -2 0, {fingers}, wait 2");
        Assert.Equal(steps, stage.Get<GridMemoryGame>().currentIndex);
    }
}
