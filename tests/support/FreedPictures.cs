using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tests;

/// <summary>The C library of Linux keeps freed pictures for the thread that made them, and with forty threads that is half a gigabyte.
/// Told what a large block is, it gives those back.</summary>
internal static class FreedPictures
{
    private const int LargeBlocksFrom = -3;

    [ModuleInitializer]
    internal static void GiveBackLargeBlocks()
    {
        if (OperatingSystem.IsLinux())
        {
            _ = SetOption(LargeBlocksFrom, 128 * 1024);
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    private static extern int SetOption(int option, int value);
}
