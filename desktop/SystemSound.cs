using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>Asks the system whether the player has turned its sound off. Where it does not tell, the sound is on.</summary>
internal static class SystemSound
{
    public static bool IsMuted() => OperatingSystem.IsMacOS()
        ? Ask("osascript", "-e", "output muted of (get volume settings)") == "true"
        : OperatingSystem.IsLinux() && Ask("pactl", "get-sink-mute", "@DEFAULT_SINK@") == "Mute: yes";

    private static string Ask(string program, params string[] words)
    {
        ProcessStartInfo start = new(program, words) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["LC_ALL"] = "C";
        try
        {
            using Process process = Process.Start(start)!;
            if (process.WaitForExit(TimeSpan.FromSeconds(0.5)))
            {
                return process.StandardOutput.ReadToEnd().Trim();
            }

            process.Kill();
        }
        catch (Win32Exception)
        {
            // this system has no such program
        }

        return "";
    }
}
