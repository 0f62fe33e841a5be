/*
 * Checks how saves are written, read back, merged and rescued when files are damaged, held by
 * another program or impossible to write. A save is an encrypted record stream behind a length of
 * four bytes; ReadPlain turns it into hex, and Hex turns a readable layout into the same form, so
 * that both can be compared as text. The constructor sets up the managers but does not call
 * InitData, which loads the player, because several tests first have to put files in place. Tests
 * about messages add a GameController and a MessageManager and look for the popup.
 */
using System.Buffers.Binary;
using System.Text;
using System.Text.RegularExpressions;
using Crypt;
using Platform.Resources;
using Platform.Scene;
using Quorvik.Engine;
using Quorvik.UI;
using Tamsel;
using Tamsel.Data;
using Xunit;

namespace Tests;

public sealed partial class SaveTests : IDisposable
{
    private const string Library = "Game, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null";

    private readonly Files files = new(("Levels.tsv", "level\tstage\n1\t1\n5\t5\n"),
        ("Common.texts", "90010\n  en  Some is lost.\n\n90011\n  en  The disk is full.\n"), MessagePopupTests.Scene);

    private readonly User user;

    public SaveTests()
    {
        SceneObject managers = World.Add(new SceneObject("Managers"));
        managers.Add<LevelMaster>();
        user = managers.Add<User>();
    }

    private World World => files.World;

    public void Dispose() => files.Dispose();

    [Fact]
    public void A_number_is_written_as_the_format_says()
    {
        BinaryLoader.Save(-2, "Gem");
        // FEFFFFFF is -2 with its lowest byte first.
        Assert.Equal(Hex("00 01000000 FFFFFFFF 01000000 00000000  04 01000000 'System.Int32' 01000000 'm_value' 00 08 FEFFFFFF  0B"), ReadPlain("Gem"));
        Assert.Equal(-2, BinaryLoader.LoadInt("Gem"));
        Assert.Null(BinaryLoader.LoadInt("Nothing"));
    }

    [Fact]
    public void A_list_is_written_as_the_format_says()
    {
        // The list is filled by Add, since its room shows in the file: the first Add makes room
        // for 4. So the expected bytes have 4 places, 2 references and then 2 empty places.
        List<UserLevelData> list = [];
        list.Add(new UserLevelData { stage = 1, isUnlocked = true, isCleared = true, isLaunched = true, UseHintState = 2 });
        list.Add(new UserLevelData { stage = 1003, IsSkipped = true });
        BinaryLoader.Save(list, "LevelData");
        // The names and types of the fields are written with the first record only; the second,
        // object 5, refers to object 4 for them and gives just its values. EB030000 is stage 1003.
        Assert.Equal(Hex($"""
            00 01000000 FFFFFFFF 01000000 00000000
            0C 02000000 '{Library}'
            04 01000000 'System.Collections.Generic.List`1[[Tamsel.Data.UserLevelData, {Library}]]' 03000000 '_items' '_size' '_version'
               04 00 00 'Tamsel.Data.UserLevelData[]' 02000000 08 08
               09 03000000 02000000 02000000
            07 03000000 00 01000000 04000000 04 'Tamsel.Data.UserLevelData' 02000000
               09 04000000  09 05000000  0D 02
            05 04000000 'Tamsel.Data.UserLevelData' 06000000 'stage' 'isUnlocked' 'isCleared' 'isLaunched' 'UseHintState' 'IsSkipped'
               00 00 00 00 00 00  08 01 01 01 08 01  02000000
               01000000 01 01 01 02000000 00
            01 05000000 04000000
               EB030000 00 00 00 00000000 01
            0B
            """), ReadPlain("LevelData"));
    }

    /// <summary>The places that are still empty in a list are written too, and are there again.</summary>
    [Theory]
    [InlineData(0, "00000000", "0B")]
    [InlineData(3, "04000000", "0A 05")]
    [InlineData(4, "04000000", "05")]
    [InlineData(5, "08000000", "0D 03 05")]
    [InlineData(513, "00040000", "0E FF010000 05")]
    public void A_list_keeps_its_room(int count, string capacity, string end)
    {
        // A list grows from 0 to 4 and then doubles. With 3 records one place is empty (0A), with
        // 5 there are 3 of 8 (0D 03), and with 513 there are 511 of 1024, which no longer fit in
        // one byte (0E FF010000). The end of each case is the start of what follows in the file.
        List<FairyUserData> list = [];
        for (int i = 0; i < count; i++)
        {
            list.Add(new FairyUserData { level = i });
        }

        BinaryLoader.Save(list, "Fairy");
        string plain = ReadPlain("Fairy");
        // Records are numbered from 4, as the list, the library and the array have taken 1 to 3.
        string references = string.Concat(Enumerable.Range(4, count).Select(id => $"09{BinaryPrimitives.ReverseEndianness(id):X8}"));
        Assert.Contains(Hex($"07 03000000 00 01000000 {capacity} 04 'Tamsel.FairyUserData' 02000000 {references} {end}"), plain);

        BinaryLoader.Save(BinaryLoader.LoadList<FairyUserData>("Fairy")!, "Again");
        // The files are equal only if loading restores the room of the list along with its
        // records.
        Assert.Equal(plain, ReadPlain("Again"));
    }

    [Fact]
    public void Texts_can_be_enciphered()
    {
        AES.Encrypt("Käse für Abel", out string cipher);
        AES.Decrypt(cipher, out string text);
        // In UTF-8 the text takes 15 bytes, as ä and ü need two each, so one block of 16 bytes
        // holds it.
        Assert.Equal(("Käse für Abel", 16), (text, Convert.FromBase64String(cipher).Length));
    }

    /// <summary>The stages cannot be read, the coins still can.</summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("10000000 00", 0)]
    [InlineData("FFFFFFFF 0000", 0)]
    [InlineData(null, 40)]
    [InlineData("Fairy", 0)]
    public void What_cannot_be_read_is_kept_aside_and_the_rest_goes_on(string? damage, int length)
    {
        BinaryLoader.Save([new GoatCoinUserData { level = 247, IsGet = true }], "GoatCoin");
        BinaryLoader.Save([new UserLevelData { stage = 5 }], "LevelData");
        BinaryLoader.Save([new FairyUserData { level = 271 }], "Fairy");
        string path = BinaryLoader.GetSavePath("LevelData");
        // The cases are an empty file, one that promises 16 bytes and has 1, one with a negative
        // length, a real file cut off after 40 bytes, and an intact file that holds records of
        // another type.
        byte[] damaged = damage is null ? File.ReadAllBytes(path)[..length]
            : damage == "Fairy" ? File.ReadAllBytes(BinaryLoader.GetSavePath(damage))
            : Convert.FromHexString(Hex(damage));
        File.WriteAllBytes(path, damaged);

        user.InitData();
        Assert.Equal((1, true), (user.GetLatestLevel!.stage, user.IsGoatCoin(247)));
        // The hint makes the game save its stages anew; the damaged bytes must by then lie in
        // another file, unchanged.
        user.UseHint(1, 1);
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Directory.GetFiles(World.Device.DataFolder, "*damaged*"))));
        Assert.Equal(1, BinaryLoader.LoadList<UserLevelData>("LevelData")![0].UseHintState);
    }

    [Fact]
    public void Whichever_byte_has_a_flipped_bit_no_more_than_the_last_change_is_lost()
    {
        List<FairyUserData> list = [new() { level = 271, IsGet = true }, new() { level = 273, IsUseHint = true }];
        BinaryLoader.Save(list, "Fairy");
        // The second save moves the state with two records to ".previous", which is what loading
        // can fall back on.
        list.Add(new FairyUserData { level = 280 });
        BinaryLoader.Save(list, "Fairy");
        string path = BinaryLoader.GetSavePath("Fairy");
        (byte[] newest, byte[] previous) = (File.ReadAllBytes(path), File.ReadAllBytes(path + ".previous"));
        for (int i = 0; i < newest.Length; i++)
        {
            // Each turn starts from the intact bytes, so exactly one bit is wrong.
            byte[] damaged = [.. newest];
            damaged[i] ^= (byte)(1 << (i % 8));
            File.WriteAllBytes(path, damaged);
            List<FairyUserData> found = BinaryLoader.LoadList<FairyUserData>("Fairy")!;
            // Three records are right if the damage does no harm, two if the previous state was
            // taken. Max lets anything fewer than two fail.
            Assert.Equal(list.Take(Math.Max(2, found.Count)).Select(Values), found.Select(Values));
            Assert.Equal(previous, File.ReadAllBytes(path + ".previous"));
        }

        static (int, bool, bool) Values(FairyUserData data) => (data.level, data.IsGet, data.IsUseHint);
    }

    /// <summary>The player goes on with what can be read, and has everything when the other program lets go.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_that_another_program_holds_is_neither_renamed_nor_replaced(bool previousToo)
    {
        // Two saves of coins leave a previous file with 247 alone. The fairy is saved once, so
        // nothing stands in for its file while it is held.
        user.AquireGoatCoin(247);
        user.AquireGoatCoin(248);
        user.AquireFairy(271);
        string coins = BinaryLoader.GetSavePath("GoatCoin");
        using (Hold(coins))
        using (Hold(BinaryLoader.GetSavePath("Fairy")))
        using (previousToo ? Hold(coins + ".previous") : null)
        {
            user.InitData();
            // Coin 247 comes from the previous file, unless that one is held as well.
            Assert.Equal(!previousToo, user.IsGoatCoin(247));
            // This coin cannot reach the file yet. It has to wait in memory and later join what
            // the file holds.
            user.AquireGoatCoin(249);
        }

        // The files are free again, and within these 300 frames the game has to read them and
        // write what waited.
        World.Run(300);
        Assert.Equal((true, true, true), (user.IsGoatCoin(247), user.IsGoatCoin(248), user.IsFairy(271)));
        Assert.Equal([247, 248, 249], BinaryLoader.LoadList<GoatCoinUserData>("GoatCoin")!.Select(coin => coin.level).Order());
        Assert.Empty(Directory.GetFiles(World.Device.DataFolder, "*damaged*"));

        static FileStream Hold(string path) => File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    /// <summary>Empty places cost a file nothing, but the game their memory.</summary>
    [Fact]
    public void A_small_file_cannot_ask_for_a_huge_list()
    {
        List<FairyUserData> list = [];
        list.Add(new FairyUserData { level = 271 });
        BinaryLoader.Save(list, "Fairy");
        string plain = ReadPlain("Fairy");
        // The array now claims 100,000,000 places, 99,999,999 of them empty, in place of 4 and 3.
        string huge = plain.Replace(Hex("04000000 04 'Tamsel.FairyUserData'"), Hex("00E1F505 04 'Tamsel.FairyUserData'")).Replace("0D03", "0EFFE0F505");
        // The new mark for empty places is six digits longer, so this shows that it was put in
        // exactly once.
        Assert.Equal(plain.Length + 6, huge.Length);
        AES.Encrypt(Convert.FromHexString(huge), out byte[] cipher);
        // The length and the encryption are right, so it is the claimed size that must make
        // loading give up.
        File.WriteAllBytes(BinaryLoader.GetSavePath("Fairy"), [.. BitConverter.GetBytes(cipher.Length), .. cipher]);
        Assert.Null(BinaryLoader.LoadList<FairyUserData>("Fairy"));
    }

    [Fact]
    public void Two_games_that_save_at_once_keep_the_records_of_both()
    {
        string folder = World.Device.DataFolder;
        using Barrier together = new(2);
        // The two games save levels 0 to 39 and 40 to 79, so a lost or doubled record shows in the
        // sorted list.
        Thread[] games = [new(() => Play(0)), new(() => Play(40))];
        Array.ForEach(games, game => game.Start());
        Array.ForEach(games, game => game.Join());
        Assert.Equal(Enumerable.Range(0, 80), BinaryLoader.LoadList<FairyUserData>("Fairy")!.Select(fairy => fairy.level).Order());

        void Play(int first)
        {
            World world = new(files.Content) { Device = { DataFolder = folder } };
            world.Add(new SceneObject("Stage"));
            // Neither game can save before both have passed the barrier, so both start with an
            // empty list and only saving can bring their records together.
            List<FairyUserData> list = BinaryLoader.LoadList<FairyUserData>("Fairy") ?? [];
            for (int level = first; level < first + 40; level++)
            {
                list.Add(new FairyUserData { level = level });
                // Makes both save at the same moment in each turn. Both need the same number of
                // turns, or one would wait forever.
                together.SignalAndWait();
                BinaryLoader.Save(list, "Fairy");
            }
        }
    }

    [Fact]
    public void The_player_hears_of_damaged_preferences()
    {
        string path = Path.Combine(files.Folder, "settings");
        File.WriteAllText(path, "\0\0\0");
        // The preferences are damaged before this world gets them, and the message has to appear
        // once the game runs.
        World world = new(files.Content) { Preferences = new Preferences(path) };
        SceneObject game = world.Add(new SceneObject("Game"));
        game.Add<GameController>().isDebugEdit = true;
        game.Add<MessageManager>();
        game.Add<User>();
        world.Run(2);
        Assert.Equal("Some is lost.", Assert.Single(world.FindAll<MessagePopup>()).messageText!.Text);
    }

    /// <summary>A file lies where the folder of the saves should be.</summary>
    [Fact]
    public void What_cannot_be_written_waits_and_the_player_is_told_once()
    {
        GameController game = World.Add(new SceneObject("Game")).Add<GameController>();
        game.isDebugEdit = true;
        game.Object.Add<MessageManager>();
        string folder = World.Device.DataFolder;
        string blocked = Path.Combine(folder, "blocked");
        File.WriteAllText(blocked, "");
        // No folder can be made below a file, so each attempt to save fails until the file is
        // deleted.
        World.Device.DataFolder = Path.Combine(blocked, "saves");
        user.InitData();
        user.UseHint(1, 1);
        user.AquireGoatCoin(247);
        World.Frame();
        // Two changes could not be saved, but there is a single popup.
        Assert.Equal("The disk is full.", Assert.Single(World.FindAll<MessagePopup>()).messageText!.Text);

        File.Delete(blocked);
        // No further change is made here: the game itself has to try again and write both files.
        for (int i = 0; i < 300; i++)
        {
            World.Frame();
        }

        Assert.Equal((1, true), (BinaryLoader.LoadList<UserLevelData>("LevelData")![0].UseHintState, BinaryLoader.LoadList<GoatCoinUserData>("GoatCoin")![0].IsGet));
        Assert.Single(World.FindAll<MessagePopup>());
    }

    [Fact]
    public void Who_comes_back_to_a_full_disk_hears_of_it_before_he_plays()
    {
        GameController game = World.Add(new SceneObject("Game")).Add<GameController>();
        game.isDebugEdit = true;
        game.Object.Add<MessageManager>();
        user.InitData();
        user.UseHint(1, 1);
        Directory.CreateDirectory(BinaryLoader.GetSavePath("LevelData") + ".new"); // so no new state can be written
        // Nothing changes after this call, so InitData itself has to find out that it cannot
        // write.
        user.InitData();
        World.Frame();
        Assert.Equal("The disk is full.", Assert.Single(World.FindAll<MessagePopup>()).messageText!.Text);
    }

    private static string ReadPlain(string filename)
    {
        byte[] file = File.ReadAllBytes(BinaryLoader.GetSavePath(filename));
        // The first four bytes give the length of the encrypted rest, lowest byte first.
        Assert.Equal(file.Length - 4, BinaryPrimitives.ReadInt32LittleEndian(file));
        AES.Decrypt(file[4..], out byte[] plain);
        // Zeros after the last record are cut off. This takes nothing from the record itself, as
        // its last digit is B.
        return Convert.ToHexString(plain).TrimEnd('0'); // the end is 0B
    }

    /// <summary>Texts stand in quotes; in the file their length comes first.</summary>
    private static string Hex(string layout) => Quoted().Replace(layout, text =>
        $"{text.Length - 2:X2}{Convert.ToHexString(Encoding.UTF8.GetBytes(text.Value[1..^1]))}").Replace(" ", "").Replace("\n", "");

    /// <summary>
    /// Matches are replaced before spaces are dropped, so a space inside quotes survives as 20.
    /// 'stage' becomes 057374616765.
    /// </summary>
    [GeneratedRegex("'[^']*'")]
    private static partial Regex Quoted();
}
