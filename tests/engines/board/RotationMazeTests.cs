/*
 * Taps the tiles of a small maze and compares their rot and the level's outcome once the turns are
 * over, and checks without any input how far a patrol has come round its hub.
 */
using Tamsel;
using Xunit;

namespace Tests;

public class RotationMazeTests
{
    private const string Board = """
        <object>
          <RotationMaze gridSize="2 1" tileSize="2 2"/>
          <board cell="2">
            corner straight

            <object name="corner" sprite="Doll"><RotationMazeTile rot="270" answerRot="90"/></object>
            <object name="straight" sprite="Doll"><RotationMazeTile id="1" rot="180" answerRot="90"/></object>
          </board>
        </object>
        """;

    /// <summary>
    /// A press adds 90 to rot and wraps at 360, so the corner needs two taps, from 270 to 0 to 90.
    /// The win waits until the finger lifts, even if that happens during a pause.
    /// </summary>
    [Theory]
    [InlineData("1 down -1 0, 1 up", "0 180 open")]
    [InlineData("1 down -1 0, 1 up, 1 down -1 0, 1 up", "90 180 open")] // a tap while it turns through the full circle
    [InlineData("1 down 1 0, 1 up", "270 270 open")] // half a turn from the answer is right only for the straight one
    [InlineData("1 down 3 0, 1 up", "270 180 open")]
    [InlineData("1 down 1 0, 1 up, 1 down -1 0, 1 up, 1 down -1 0", "90 270 open")] // the finger is still down
    [InlineData("1 down 1 0, 1 up, 1 down -1 0, 1 up, 1 down -1 0, 1 up", "90 270 won")]
    [InlineData("1 down 1 0, 1 up, 1 down -1 0, 1 up, 1 down -1 0, pause, 1 up, resume", "90 270 won")]
    public void A_tap_turns_a_tile_by_a_quarter(string fingers, string expected)
    {
        using Stage stage = new(Board);
        stage.Play($"{fingers}, wait 30");
        List<RotationMazeTile> tiles = stage.Get<RotationMaze>().tiles;
        Assert.Equal(expected, $"{tiles[0].rot} {tiles[1].rot} {(stage.Level.IsComplete ? "won" : "open")}");
        // The drawn angle runs against rot, so the two cancel out or add up to full circles.
        Assert.All(tiles, tile => Assert.Equal(0, MathF.Round(tile.Transform.LocalAngles.Z + tile.rot) % 360));
    }

    /// <summary>
    /// The moon starts 2 to the right of its hub, and a quarter turn later it is 2 above it.
    /// </summary>
    [Fact]
    public void A_patrol_circles_counter_clockwise_and_turns_as_it_goes()
    {
        using Stage stage = new("""<object name="Hub" at="1 1"/><object name="Moon" at="3 1"><RotationPatrol center="#Hub"/></object>""");
        stage.Run(29);
        Assert.Equal("Moon 1 3", stage.PlacesOf("Moon"));
        Assert.Equal(90, stage["Moon"].Transform.Angles.Z, 0.1f);
    }
}
