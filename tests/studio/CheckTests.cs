/*
 * Hands the authors' check a game with one faulty file and compares all that it reports with the
 * expected text. Game holds the files of a sound game, and each row of Faults puts one file in the
 * place of its namesake there or adds it as a new one. Art and Text build the repeated frame
 * around a drawing or a translated text, so that a row shows little more than its fault. The
 * language lists share one order, by which the glossary columns and the line numbers of the
 * expected mistakes are found.
 */
using Platform.Resources;
using Studio;
using Xunit;

namespace Tests;

/// <summary>What the authors' check finds in a small game with one level, in which everything else is right.</summary>
public class CheckTests
{
    /// <summary>
    /// The order fixes the line on which each translation stands in a texts file. Static fields are
    /// initialised from top to bottom, and Game uses this list and the two below while it is built,
    /// so all three have to stay above it.
    /// </summary>
    private static readonly string[] Languages = "en ja es fr de it pt ru ko ar zh_CN zh_TW idn th vi tr".Split(' ');

    private static readonly string[] Abel = "Abel アベル Abel Abel Abel Abel Abel Абель 아벨 آبيل 阿贝尔 阿貝爾 Abel อาเบล Abel Abel".Split(' ');

    /// <summary>
    /// One entry for each language, in the order of Languages, as in Abel. The string is split at
    /// blanks, so no entry may contain one.
    /// </summary>
    private static readonly string[] Space =
        "[Space] ［スペース］ [Espacio] [Espace] [Leertaste] [Spazio] [Espaço] [Пробел] [스페이스] [مسافة] [空格] [空白鍵] [Spasi] [Spacebar] [Phím] [Boşluk]".Split(' ');

    /// <summary>
    /// Has to pass the check without a mistake, since anything found here would turn up in every
    /// row of Faults. The rows also lean on its details: limits.tsv gives 8 columns to the texts 40
    /// to 42, so "Halt den Mund" under 41, with its 13, is too wide, and a misspelt Dor is answered
    /// with the Door of Level1.scene.
    /// </summary>
    private static readonly (string Name, string Text)[] Game =
    [
        ("Level1.scene", """<object><object name="Door"><ClipPlayer><clip name="Open"><key at="0"/></clip></ClipPlayer></object></object>"""),
        ("Level1.play", "won\n  tap Door\n"),
        ("Level1.texts", string.Concat("title hint1 hint2 done".Split(' ').Select(heading => Text(heading, _ => "OK")))),
        ("Levels.tsv", "level\tstage\tIsStar\n1\t1\t0\n"),
        ("limits.tsv", "columns\ttexts\n8\tshort 40-42\n30\tlabel\n140\ttitle hint1 hint2 done message\n"),
        ("glossary.tsv", $"kind\t{string.Join('\t', Languages)}\nhero\t{string.Join('\t', Abel)}\nkey\t{string.Join('\t', Space)}\n"),
    ];

    /// <summary>
    /// Each row gives a file name, its whole content, and the mistakes in the order of their
    /// report, one a line. One fault can bring several: a star in Levels.tsv is missed in both the
    /// texts and the play of level 1. Places follow from the content. In the path with the hole,
    /// one shape covers 0 to 99 by 0 to 20, the other 20 to 50 by -40 to 60 in the opposite
    /// direction; they cross in 20 to 50 by 0 to 20, whose middle is 35 10.
    /// </summary>
    public static TheoryData<string, string, string> Faults => new()
    {
        { "Level1.play", "won\n  tap Dor", "Level1.play:2: there is no object Dor; did you mean 'Door'?" },
        { "Level1.play", "won\n  tap Door[1 2]", "Level1.play:2: there is no board on Door" },
        { "Level1.play", "won\n  wait Door plays Opne", "Level1.play:2: Door has no state Opne; did you mean 'Open'?" },
        { "Level1.play", "lost\n  tap Door", "Level1.play: nobody wins the level" },
        { "Level11.play", "won\n  tap 1 2", "Level11.play: there is no Level11.scene; did you mean 'Level1'?" },
        { "Levels.tsv", "level\tstage\tIsStar\n1\t1\t1\n", "Level1.texts: the level has no star\nLevel1.play: nobody finds the star of the level" },
        { "A.scene", """<object><ClipPlayer state="Sad"><clip name="Bad"><key at="0" Dor="1" sound="Clck"/></clip></ClipPlayer></object>""",
            "A in A has no state Sad; did you mean 'Bad'?\nA.scene:1: nothing is called Dor; did you mean 'Door'?\nA.scene:1: there is no sound Clck" },
        { "A.scene", """<object><object name="B"/><object name="C"><ClipPlayer><clip name="Nod"><key at="0" B="1"/></clip></ClipPlayer></object></object>""",
            "A.scene:1: B is not below C, whose clip names it; use a Timeline, a call or a player further up" },
        { "A.scene", """<object><object name="B"><Unit/><DragAndDropUnit interaction="Drag"/></object></object>""",
            "B in A: no finger reaches its DragAndDropUnit behind its Unit; leave that out" },
        { "A.scene", """<object><Level/><object name="B"><TouchReaction sound="Clck"/></object></object>""", "B in A: there is no sound Clck" },
        { "A.scene", """<object><Timeline><key at="0"/><key at="1"/></Timeline></object>""", "A.scene:1: 2 keys on one line; write one <key> a line" },
        { "Level2.scene", "<object/>", "Level2.scene: the level is not in the game; give it a row in Levels.tsv: level, stage, IsStar" },
        { "Levels.tsv", "level\tstage\tIsFairy\n1\t1\t1\n", "Level1.play: nobody finds the fairy of the level; write a run 'found'" },
        { "A.scene", """<object><Label message="titel"/></object>""", "A.scene: there is no text titel for the label A; did you mean 'title'?" },
        { "A.scene", """<object><Label message="101"/><object name="B"><Label message="1"/></object></object>""", "A.scene: there is no text 1 for the label B" },
        { "A.svg", Art("""<g id="a"><text/></g><g id="a"/>"""), "A.svg:1: there are two 'a' in this file\nA.svg:1: art cannot have a <text>" },
        { "A.svg", Art("""<circle r="1%" style="x"/>"""), "A.svg:1: '1%' is not a number\nA.svg:1: <circle> has no 'style' in our art" },
        { "A.svg", Art("""<path d="M0 0Q" fill="red"/>"""), "A.svg:1: art cannot have such a path\nA.svg:1: 'red' is not a colour such as #FFB627" },
        { "A.svg", Art("""<g id="Sky" display="none"><rect fill="url(#Sy)"/></g>"""), "A.svg:1: 'Sy' is not defined; did you mean 'Sky'?" },
        { "A.svg", Art("""<path d="M0 0H99V20H0ZM20 -40V60H50V-40Z"/>"""),
            "A.svg:1: two shapes of this path leave a hole at 35 10, where they cross: draw them in the same direction" },
        { "A.svg", Art("""<g id="a" data-pivot="0 0"><rect x="-40" width="44" height="9"/></g>"""),
            "A.svg:1: the left edge of the sheet cuts off 'a': make the viewBox larger, or cut it with a clip-path" },
        { "A.svg", """<svg viewBox="0 0 9"/>""", "A.svg:1: art cannot have '0 0 9' in the place of 4 numbers" },
        { "Chapters.tsv", "id\tstage\n1\t1\n2", "Chapters.tsv:2: a number is too large, or the row too short" },
        { "Copy.play", "won\n  tap Door\n", "Copy.play: there is no Copy.scene\nCopy.play and Level1.play are the same" },
        { "A.texts", "word\n  en  OK\n  de  OK\n", "A.texts:1: word is missing in ja es fr it pt ru ko ar zh_CN zh_TW idn th vi tr" },
        { "A.texts", Text("128", _ => "OK") + Text("101", _ => "OK"), "Level1.texts:1: the text number 101 is also in A.texts:19" },
        { "A.texts", Text("41", language => language == "de" ? "Halt den Mund" : "OK"), "A.texts:6: 41 in de: 13 columns, 8 fit" },
        { "A.texts", Text("word", language => language == "zh_CN" ? "簡" : "OK"), "A.texts:12: word in zh_CN: foreign signs 簡" },
        { "A.texts", Text("word", language => language == "vi" ? "OK 🐐" : "OK"), "A.texts:16: word in vi: no font has 🐐 (U+1F410)" },
        { "A.scene", """<object><Label text="★ Ω ᚠ 한"/></object>""", "A.scene: the label A: no font has ᚠ (U+16A0)" },
        { "A.texts", Text("word", language => language == "ru" ? "Go" : "OK"), "A.texts:9: word in ru: Latin letters Go" },
        { "A.texts", Text("word", language => language is "en" or "it" ? "The End" : "OK"), "A.texts:7: word in it: the English text" },
        { "A.texts", Text("word", language => language == "fr" ? "OK!" : "OK"), "A.texts:5: word in fr: no fixed blank (U+00A0) beside ! ? : ; « »" },
        { "A.texts", Text("word", language => language == "vi" ? "OK..." : "OK"), "A.texts:16: word in vi: stray blank, straight quote or three dots" },
        { "A.texts", Text("word", language => language == "de" ? "{m}" : "{n}"), "A.texts:6: word in de: its placeholders are not those of the English text" },
        { "A.texts", Text("word", language => language == "it" ? "Äbel" : Abel[Array.IndexOf(Languages, language)]), "A.texts:7: word in it: Äbel is written Abel" },
        { "A.texts", Text("word", language => language == "it" ? "[Spc]" : Space[Array.IndexOf(Languages, language)]), "A.texts:7: word in it: [Space] is [Spazio] here" },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void Every_fault_is_told_with_its_place(string file, string text, string expected)
    {
        using Files files = new([.. Game.Where(other => other.Name != file), (file, text)]);
        Mistakes mistakes = new();
        Check.Run(files.Content, new Arguments([]), mistakes);
        // The whole list is compared, so a further mistake, a missing one or another order fails
        // as much as a wrong wording does.
        Assert.Equal(expected, string.Join('\n', mistakes.All));
    }

    private static string Art(string shapes) => $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9">{shapes}</svg>""";

    private static string Text(string heading, Func<string, string> write) =>
        $"{heading}\n{string.Concat(Languages.Select(language => $"  {language}  {write(language)}\n"))}\n";
}
