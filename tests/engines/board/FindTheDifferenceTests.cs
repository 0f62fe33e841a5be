/*
 * Checks that the puzzle leaves the camera an empty layer list while it lives, and that the list
 * is null again one run after its destruction.
 */
using Platform.Draw;
using Tamsel;
using Xunit;

namespace Tests;

public class FindTheDifferenceTests
{
    [Fact]
    public void The_camera_of_the_game_sees_again_when_the_puzzle_is_gone()
    {
        using Stage stage = new("""<object name="Puzzle"><FindTheDifferenceController/></object>""");
        stage.Run(1);
        Camera camera = stage.World.Camera;
        Assert.Equal([], camera.Layers!);
        stage.Get<FindTheDifferenceController>().Object.Destroy();
        stage.Run(1);
        Assert.Null(camera.Layers);
    }
}
