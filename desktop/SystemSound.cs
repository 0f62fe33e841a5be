using System.ComponentModel;
using System.Diagnostics;

namespace Desktop;

/// <summary>Asks the system whether the player has turned its sound off, or down to nothing. Where it does not tell, the sound is on.</summary>
internal static class SystemSound
{
    /// <summary>Looks among the system's programs alone. Without it a file of that name in the present folder would be started first.</summary>
    private const string Search = "/usr/bin/env";

    public static bool IsMuted() => OperatingSystem.IsWindows()
        ? WindowsVolume.IsMuted()
        : OperatingSystem.IsMacOS()
            ? Ask("/usr/bin/osascript", "-e", "set sound to (get volume settings)", "-e", "output muted of sound or output volume of sound = 0") == "true"
            : Ask(Search, "pactl", "get-sink-mute", "@DEFAULT_SINK@") == "Mute: yes"
                || Ask(Search, "pactl", "get-sink-volume", "@DEFAULT_SINK@").Split(',').All(channel => channel.Contains("-inf dB"));

    private static string Ask(string program, params string[] words)
    {
        ProcessStartInfo start = new(program, words) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["LC_ALL"] = "C";
        try
        {
            using Process process = Process.Start(start)!;
            if (process.WaitForExit(TimeSpan.FromSeconds(2)))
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
