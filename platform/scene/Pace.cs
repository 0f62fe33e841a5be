namespace Platform.Scene;

/// <summary>Tells how many frames of the world are due, whatever the display does.</summary>
public sealed class Pace
{
    /// <summary>Who was away for longer than that finds the game where he left it.</summary>
    private const int MostFrames = 30;

    private double last = double.NaN;
    private double owed;

    /// <summary>The seconds until the next frame is due.</summary>
    public double Rest => Math.Max(0, 0.5 - owed) / World.FramesPerSecond;

    /// <summary>A display that shows 60 pictures a second, only not quite evenly, gets one frame for each: so a frame may come half a frame
    /// early, and is made up for only when a whole one is missing.</summary>
    /// <param name="now">The seconds on any clock.</param>
    public int Advance(double now)
    {
        owed += double.IsNaN(last) ? 1 : (now - last) * World.FramesPerSecond;
        last = now;
        owed = owed > MostFrames ? 1 : owed;
        int frames = owed < 0.5 ? 0 : owed < 2 ? 1 : (int)owed;
        owed -= frames;
        return frames;
    }
}
