/*
 * Turns the wheel five times in the real level with the pointer at various places and checks
 * whether the King has become active. Turning by 1 must open the gate at each of the three places,
 * turning by -1 must not.
 */
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class Level253Tests
{
    /// <summary>The pointer is given as a share of the screen.</summary>
    [Theory]
    [InlineData(0.5f, 0.6f, 1, true)]
    [InlineData(0.15f, 0.7f, 1, true)]
    [InlineData(0.8f, 0.3f, 1, true)]
    [InlineData(0.5f, 0.6f, -1, false)]
    public void Five_notches_of_the_wheel_open_the_gate_wherever_the_pointer_is(float x, float y, int direction, bool opens)
    {
        World world = RealGame.Open("Level253");
        world.Run(90);
        world.Device.Mouse.Move(new Vector2(x, y) * world.ScreenSize);
        for (int notch = 0; notch < 5; notch++)
        {
            world.Device.Mouse.TurnWheel(direction, isTwist: false);
            // Twenty frames pass after each notch, so the game meets five separate turns and not
            // one big one.
            world.Run(20);
        }

        Assert.Equal(opens, !world.Find<Level253King>()!.IsInactive);
    }
}
