/*
 * Shakes the device in level 28, with and without a pause, and reads how many shakes the bat still
 * needs.
 */
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class Level28Tests
{
    [Theory]
    [InlineData(false, 7)]
    [InlineData(true, 10)]
    public void Shakes_behind_a_dialog_do_not_wake_the_bat(bool isPaused, int shakesLeft)
    {
        World world = RealGame.Open("Level28");
        world.RunSeconds(1);
        if (isPaused)
        {
            world.Find<Level>()!.Pause();
        }

        world.Device.Hand.Shake(3);
        world.RunSeconds(2);
        // The count starts at 10, so three shakes leave 7, and none may count during the pause.
        Assert.Equal(shakesLeft, world.Find<Level28SleepingBat>()!.wakeupCount);
    }
}
