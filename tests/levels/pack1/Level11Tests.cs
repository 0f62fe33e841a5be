/*
 * Opens level 11 through the helper for the real game and lifts the finger from the outlet during
 * a pause. After resuming, the water must rise as if nobody held the outlet, until the level is
 * failed.
 */
using System.Numerics;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class Level11Tests
{
    [Fact]
    public void A_dialog_takes_the_finger_off_the_outlet()
    {
        World world = RealGame.Open("Level11");
        world.Run(1);
        Level level = GameController.Instance.level;
        Vector2 outlet = world.Camera.WorldToScreen(world.Find<Level11WaterOutlet>()!.Transform.Position);
        world.Device.Press(1, outlet);
        world.Run(60);
        Assert.True(world.Find<Level11Water>()!.IsReducingWaterfall);
        level.Pause();
        world.Device.Release(1, outlet);
        world.Run(2);
        level.Resume();
        world.Run(22 * World.FramesPerSecond);
        Assert.True(level.IsFailed);
    }
}
