using Platform.Scene;
using Xunit;

namespace Tests;

/// <summary>Lets time pass in a test. It fails where the world looks for slips and has found one.</summary>
internal static class Frames
{
    public static void Run(this World world, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            world.Frame();
        }

        Assert.True(world.Slips is not { Count: > 0 }, string.Join('\n', world.Slips ?? []));
    }

    public static void RunSeconds(this World world, float seconds) => world.Run((int)MathF.Ceiling(seconds * World.FramesPerSecond));
}
