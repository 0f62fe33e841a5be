/*
 * Checks how the message manager picks a language, finds texts by number or word, fills in
 * placeholders and sizes labels. The texts come from small files held in memory, and a table links
 * each level to its stage. Saved settings and the device's language have to be set before Open,
 * because the manager reads them as it is added.
 */
using System.Numerics;
using Platform.Scene;
using Platform.UI;
using Quorvik.Engine;
using Xunit;
using static Quorvik.Engine.MessageManager;

namespace Tests;

public sealed class MessageManagerTests : IDisposable
{
    /// <summary>
    /// Some entries clash on purpose: number 5 occurs twice, and "sign" is both in the level's own
    /// file and in the common one for screens.
    /// </summary>
    private readonly Files files = new(
        ("Levels.tsv", "level\tstage\n10\t9\n300\t1020\n"),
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
        ("Level10.texts", "title\r\n  en  Rock and Roll\r\n  de  Ins Rollen gebracht\r\n\r\nhint2\r\n  en  Tilt\r\ndone\r\n  en  Flat\r\n\r\nstar\r\n  en  Up\r\nsign\r\n  en  Keep out\r\n"),
        ("Level10.scene", """
            <object><object><Canvas/><object><Label message="sign"/></object><object><Label message="next"/></object>
              <object><Label message="5"/></object><object><Label message="nonsense"/></object></object></object>
            """),
        ("Screens.texts", "next\n  en  Next\nsign\n  en  Wrong\n"),
        ("Level300.texts", "title\n  en  Late\nhint1\n  en  Look\nhint2\n  en  Do\n"));

    private World World => files.World;

    public void Dispose() => files.Dispose();

    /// <summary>
    /// A saved 0 leaves the choice to the system, and so does a number that belongs to no language,
    /// such as 99. A system language without texts, such as nl, gives English.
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

    /// <summary>
    /// Some numbers are built from the stage and others from the level: level 10 has stage 9, hence
    /// 1009 and 20009, while level 300 is asked for as 60300 and not by its stage 1020.
    /// </summary>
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
        // The first value puts in another {who}, which the second one then fills as well. That is
        // why Abel appears twice.
        Assert.Equal("Abel stars\nfor Abel", messages.GetMessage(7, ["num", "who"], ["{who}", "Abel"]));
        // Asked for with placeholders, an unknown number gives "None" and the number, not an empty
        // text.
        Assert.Equal("None 8", messages.GetMessage(8, "num", "3"));
        messages.SetLanguage(Language.th);
        // The bars in Thai texts become zero-width spaces, at which a line may break. A
        // placeholder without a value stays as it is.
        Assert.Equal("ดาว\u200B3\u200B{who}", messages.GetMessage(7, "num", "3"));
    }

    [Fact]
    public void Labels_show_messages_by_number_and_the_words_of_their_scene()
    {
        Open();
        SceneObject level = World.Add(files.Content.Load("Level10"));
        // The level's own "sign" wins over that of the screens, "next" is found only there, and 5
        // gives its first entry. An unknown word leaves the label empty.
        Assert.Equal(["Keep out", "Next", "first", ""], level.GetAllBelow<Label>().Select(label => label.Text));
    }

    /// <summary>Thai and Arabic letters may be larger, in all by so much when two texts have been shown.</summary>
    [Theory]
    [InlineData(Language.th, 20, 4)]
    [InlineData(Language.th, 24, 8)]
    [InlineData(Language.ar, 24, 4)]
    [InlineData(Language.ru, 24, 0)]
    public void Letters_may_grow_where_a_language_has_small_ones(Language language, float size, float expected)
    {
        MessageManager messages = Open();
        messages.SetLanguage(language);
        Label label = World.Add(new SceneObject("Label")).Add<Label>();
        (label.FontSize, label.BestFit) = (size, new Vector2(12, size));
        messages.SetMessage(label, "1");
        // The same label is set twice, once by word and once by number, so the expected growth is
        // the total of both calls.
        messages.SetMessage(label, 5);
        Assert.Equal(("first", size + expected), (label.Text, label.BestFit.Y));
    }

    private MessageManager Open() => World.Add(new SceneObject("Framework")).Add<MessageManager>();
}
