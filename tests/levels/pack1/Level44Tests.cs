/*
 * Turns the wheel by -3 over the middle of the real level and compares the camera's size a second
 * later: it must have grown after SetInputState(true) and must not have grown after
 * SetInputState(false).
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class Level44Tests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_view_widens_only_while_the_level_takes_input(bool takesInput)
    {
        World world = RealGame.Open("Level44");
        world.RunSeconds(1);
        float size = world.Camera.Size;
        world.Find<Level>()!.SetInputState(takesInput);
        world.Device.Mouse.Move(world.ScreenSize / 2);
        world.Device.Mouse.TurnWheel(-3, isTwist: false);
        world.RunSeconds(1);
        Assert.Equal(takesInput, world.Camera.Size > size);
    }
}
