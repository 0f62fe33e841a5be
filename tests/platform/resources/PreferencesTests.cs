/*
 * Checks that preferences survive being written, shared, damaged, locked and blocked. Each test
 * works on one path in a temporary folder of its own, and mostly writes with one Preferences and
 * reads with a new one, so that the answer comes from the disk and not from memory. Some put
 * broken bytes, links or a plain file in the way first.
 */
using Platform.Resources;
using Xunit;

namespace Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// The folder "deep" does not exist at first; the first Set has to create it.
    /// </summary>
    private string FilePath => Path.Combine(folder.FullName, "deep", "settings");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void Numbers_are_there_again()
    {
        Preferences first = new(FilePath);
        // The name holds the very sign that parts names from values in the file.
        first.Set("a=b", 7);
        first.Set("volume", 0.1f);
        Preferences second = new(FilePath);
        Assert.Equal((7, 0.1f, 3), (second.GetInt("a=b"), second.GetFloat("volume"), second.GetInt("none", 3)));
        second.Clear();
        // The new reader shows that Clear reaches the file without a Save.
        Assert.Equal((false, false), (second.Has("volume"), new Preferences(FilePath).Has("volume")));
    }

    [Fact]
    public void Two_games_keep_what_both_have_changed()
    {
        Preferences first = new(FilePath);
        Preferences second = new(FilePath);
        // Both have read the same empty state. If a Set wrote only what its own object knows, it
        // would wipe out the other's count.
        Parallel.Invoke(() => Count(first, "first"), () => Count(second, "second"));
        Preferences third = new(FilePath);
        Assert.Equal((50, 50), (third.GetInt("first"), third.GetInt("second")));

        static void Count(Preferences preferences, string name)
        {
            for (int i = 1; i <= 50; i++)
            {
                preferences.Set(name, i);
            }
        }
    }

    [Fact]
    public void A_damaged_file_is_kept_aside_and_the_rest_of_it_goes_on()
    {
        new Preferences(FilePath).Set("good", 5);
        File.AppendAllText(FilePath, "vol\0\0\0\nbad=x");
        string damaged = File.ReadAllText(FilePath);
        Assert.Equal(5, new Preferences(FilePath).GetInt("good"));
        // The first opening has put the damaged file aside and a good one in its place. The second
        // must find that one and make no further copy, which Single checks below.
        Assert.Equal(5, new Preferences(FilePath).GetInt("good"));
        Assert.Equal(damaged, File.ReadAllText(Assert.Single(Directory.GetFiles(folder.FullName, "*damaged*", SearchOption.AllDirectories))));
    }

    [Fact]
    public void Whichever_bit_flips_it_is_noticed_and_the_previous_file_stands_in()
    {
        Preferences preferences = new(FilePath);
        preferences.Set("reached", 57);
        // The second Set moves the file with only "reached" to .previous, which is why 57 can be
        // found again below.
        preferences.Set("volume", 1);
        (byte[] newest, byte[] previous) = (File.ReadAllBytes(FilePath), File.ReadAllBytes(FilePath + ".previous"));
        for (int bit = 0; bit < newest.Length * 8; bit++)
        {
            byte[] damaged = [.. newest];
            // Bit 13, for example, is in byte 1 under the mask 32.
            damaged[bit / 8] ^= (byte)(1 << (bit % 8));
            File.WriteAllBytes(FilePath, damaged);
            Preferences again = new(FilePath);
            Assert.Equal((true, 57), (again.WasDamaged, again.GetInt("reached")));
            // The previous file has been put back in place, and it must outlast this, since the
            // next round needs it again.
            Assert.Equal(previous, File.ReadAllBytes(FilePath));
        }
    }

    [Fact]
    public void A_game_that_could_not_read_them_does_not_begin_anew_over_them()
    {
        new Preferences(FilePath).Set("reached", 57);
        Preferences blind;
        // Held without sharing, so that the file exists but cannot be read.
        using (File.Open(FilePath, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            blind = new Preferences(FilePath);
            blind.Set("reached", 1);
            blind.Set("volume", 2);
            Assert.True(blind.IsWaiting);
        }

        blind.Save();
        Preferences next = new(FilePath);
        // What the file already holds wins over what was set blindly, so "reached" stays 57;
        // "volume" was not in it and is added.
        Assert.Equal((57, 57, 2, false), (blind.GetInt("reached"), next.GetInt("reached"), next.GetInt("volume"), next.WasDamaged));
    }

    [Fact]
    public void Nothing_is_written_where_a_link_leads()
    {
        Preferences preferences = new(FilePath);
        preferences.Set("reached", 57);
        string letter = Path.Combine(folder.FullName, "letter");
        File.WriteAllText(letter, "Dear Charlotte");
        // Set leaves its lock file behind, and a link can only be made where nothing is.
        File.Delete(FilePath + ".lock");
        File.CreateSymbolicLink(FilePath + ".lock", Path.Combine(folder.FullName, "nowhere"));
        File.CreateSymbolicLink(FilePath + ".new", letter);
        preferences.Set("reached", 58);
        Assert.Equal(("Dear Charlotte", 58), (File.ReadAllText(letter), new Preferences(FilePath).GetInt("reached")));
        // "nowhere" would be listed here if the lock had been opened through its link.
        Assert.Equal([letter], Directory.GetFiles(folder.FullName));
    }

    [Fact]
    public void A_file_without_an_end_is_damage()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "it has no such files");
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        // This can be read for ever, so reading has to stop at some size.
        File.CreateSymbolicLink(FilePath, "/dev/zero");
        Preferences preferences = new(FilePath);
        Assert.Equal((true, false), (preferences.WasDamaged, preferences.IsWaiting));
    }

    [Theory]
    [InlineData("NaN")]
    [InlineData("1e39")]
    public void What_is_no_number_to_count_with_does_not_count(string value)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.WriteAllText(FilePath, $"volume={value}\n");
        Assert.Equal(0.5f, new Preferences(FilePath).GetFloat("volume", 0.5f));
    }

    [Fact]
    public void A_file_written_by_hand_is_left_as_it_is()
    {
        string path = Path.Combine(folder.FullName, "Config.txt");
        File.WriteAllText(path, "\uFEFFHintPrice1=10\r\n\r\ncheaper!\r\n");
        Assert.Equal(10, Preferences.ReadOnly(path).GetInt("HintPrice1"));
        // Neither a lock nor a copy appears beside it.
        Assert.Equal([path], Directory.GetFiles(folder.FullName));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_goes_on_and_tries_again()
    {
        string blocked = Path.Combine(folder.FullName, "deep");
        // A file stands where the folder should be, so the folder cannot be created.
        File.WriteAllText(blocked, "");
        Preferences preferences = new(FilePath);
        preferences.Set("a", 1);
        Assert.Equal(1, preferences.GetInt("a"));

        File.Delete(blocked);
        preferences.Set("b", 2);
        // Writing "b" also brings "a" to the disk, which had been kept in memory.
        Assert.Equal(1, new Preferences(FilePath).GetInt("a"));
    }
}
