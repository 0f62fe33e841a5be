/*
 * Feeds a MessageManager small made-up text files and checks which language it picks, which number
 * finds which text and how placeholders are filled. Saved choice and device language go into the
 * world first; then Open adds the manager, which is asked at once. xUnit builds the class anew for
 * each case, so each has its own files and world.
 */
using Platform.Scene;
using Quorvik.Engine;
using Xunit;
using static Quorvik.Engine.MessageManager;

namespace Tests;

public sealed class MessageManagerTests : IDisposable
{
    /// <summary>
    /// Level 10 has stage 9, so its done and star texts answer to 1009 and 20009, while level 300
    /// is found by its own number, as in 60300. Entry 5 comes twice: the second must not hide the
    /// German of the first.
    /// </summary>
    private readonly Files files = new(
        ("Levels.tsv", "level\tstage\tmusic\n10\t9\t0\n300\t1020\t0\n"),
        ("Common.texts", """
            5
              en  first
              de  erster

            5
              en  second

            7
              en  {num} stars\nfor {who}
              th  ดาว|{num}|{who}
            """),
        ("Level10.texts", "title\r\n  en  Rock and Roll\r\n  de  Ins Rollen gebracht\r\n\r\nhint2\r\n  en  Tilt\r\ndone\r\n  en  Flat\r\n\r\nstar\r\n  en  Up\r\n"),
        ("Level300.texts", "title\n  en  Late\nhint1\n  en  Look\nhint2\n  en  Do\n"));

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>
    /// 0 and the unknown 99 leave the choice to the system; 1 means English even on a Japanese
    /// device.
    /// </summary>
    [Theory]
    [InlineData(0, "fr-CA", Language.fr)]
    [InlineData(0, "nl", Language.en)]
    [InlineData(0, "id", Language.idn)]
    [InlineData(0, "zh-SG", Language.zh_CN)]
    [InlineData(0, "zh-Hant-HK", Language.zh_TW)]
    [InlineData(0, "", Language.en)]
    [InlineData(1, "ja", Language.en)]
    [InlineData(99, "ja", Language.ja)]
    public void The_chosen_language_counts_more_than_that_of_the_system(int saved, string system, Language expected)
    {
        World.Preferences.Set("LanguageSettings", saved);
        World.Device.Language = system;
        Assert.Equal(expected, Open().language);
    }

    [Theory]
    [InlineData(5, "erster")]
    [InlineData(128, "Ins Rollen gebracht")]
    [InlineData(130, "Tilt")]
    [InlineData(1009, "Flat")]
    [InlineData(20009, "Up")]
    [InlineData(60300, "Late")]
    [InlineData(70300, "Look")]
    [InlineData(80300, "Do")]
    [InlineData(6, "")]
    public void Texts_have_the_numbers_by_which_the_game_asks_and_show_in_English_at_worst(int id, string expected)
    {
        World.Device.Language = "de";
        Assert.Equal(expected, Open().GetMessage(id));
    }

    [Fact]
    public void Placeholders_are_filled_one_after_the_other()
    {
        MessageManager messages = Open();
        Assert.Equal("{who} stars\nfor {who}", messages.GetMessage(7, "num", "{who}"));
        // num puts in {who}, which the second step then fills as well, hence Abel twice.
        Assert.Equal("Abel stars\nfor Abel", messages.GetMessage(7, ["num", "who"], ["{who}", "Abel"]));
        Assert.Equal("None 8", messages.GetMessage(8, "num", "3"));
        messages.SetLanguage(Language.th);
        // The bars of the Thai text come out as zero-width spaces.
        Assert.Equal("ดาว\u200B3\u200B{who}", messages.GetMessage(7, "num", "3"));
    }

    private MessageManager Open() => World.Add(new SceneObject("Framework")).Add<MessageManager>();
}
