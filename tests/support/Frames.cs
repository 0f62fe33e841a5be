using Platform.Scene;

namespace Tests;

/// <summary>Lets time pass in a test.</summary>
internal static class Frames
{
    public static void Run(this World world, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            world.Frame();
        }
    }

    public static void RunSeconds(this World world, float seconds) => world.Run((int)MathF.Ceiling(seconds * World.FramesPerSecond));
}
