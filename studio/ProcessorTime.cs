using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Studio;

/// <summary>The time that this thread has worked, without the time that it has waited for other programs.</summary>
internal static class ProcessorTime
{
    /// <summary>In milliseconds. Windows counts a thread's time too coarsely for a frame, so there the clock must do.</summary>
    private static double Now => !OperatingSystem.IsWindows() && clock_gettime(OperatingSystem.IsMacOS() ? 16 : 3, out Moment now) == 0
        ? (now.Seconds * 1e3) + (now.Nanoseconds / 1e6)
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    public static double Of(Action work)
    {
        double start = Now;
        work();
        return Now - start;
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out Moment now);

    private readonly record struct Moment(long Seconds, long Nanoseconds);
}
