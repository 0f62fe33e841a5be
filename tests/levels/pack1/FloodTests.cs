/*
 * Loads level 11 alone and checks that holding the outlet does not outlast a pause. The finger
 * lifts while the level is paused, so the level gets no ordinary release.
 */
using System.Numerics;
using Platform.Resources;
using Platform.Scene;
using Tamsel;
using Xunit;

namespace Tests;

public class FloodTests
{
    [Fact]
    public void A_dialog_takes_the_finger_off_the_outlet()
    {
        World world = new(new Content([Path.Combine(GameTests.Root, "content"), Path.Combine(GameTests.Root, "game")], typeof(GameController).Assembly));
        world.Add(world.Content.Load("Level11"));
        Run(2);
        Level level = GameController.Instance.level;
        Vector2 outlet = world.Camera.WorldToScreen(world.Find<Level11WaterOutlet>()!.Transform.Position);
        world.Device.Press(1, outlet);
        Run(60);
        Assert.True(world.Find<Level11Water>()!.IsReducingWaterfall);
        level.Pause();
        world.Device.Release(1, outlet);
        Run(2);
        level.Resume();
        // If the outlet still counted as held, the waterfall would stay reduced; the flood must
        // instead win within 22 seconds.
        Run(22 * World.FramesPerSecond);
        Assert.True(level.IsFailed);

        void Run(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                world.Frame();
            }
        }
    }
}
