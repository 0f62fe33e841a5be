using System.Globalization;
using System.Numerics;
using System.Text;

namespace Platform.UI;

/// <summary>Finds the font for every text among those of the game. The system's are never asked: every player has other ones.</summary>
internal sealed class FontShelf(Func<string, Font?> find)
{
    /// <summary>The second one has the Cyrillic letters that go with the first.</summary>
    private static readonly string[] Usual = ["Dosis-ExtraBold", "Nunito-Black"];

    /// <summary>The languages that have a font of their own, each with one of its letters.</summary>
    private static readonly (string Language, string Font, char Letter)[] Scripts =
    [
        ("ja", "NotoSansJP-Bold", 'あ'), ("zh_CN", "NotoSansSC-Bold", '一'), ("zh_TW", "NotoSansTC-Bold", '一'), ("ko", "NotoSansKR-Bold", '한'),
        ("ar", "NotoSansArabic-Bold", 'ع'), ("th", "NotoSansThai-Bold", 'ก'),
    ];

    private readonly Dictionary<string, Lazy<Font>> fonts = Usual.Concat(Scripts.Select(script => script.Font)).ToDictionary(
        name => name, name => new Lazy<Font>(() => find(name) ?? throw new FileNotFoundException($"there is no font {name}")));

    /// <summary>Whether a sign leaves ink of its own. Marks go with the letter that they stand on.</summary>
    public static bool IsDrawn(Rune sign) => Rune.GetUnicodeCategory(sign)
        is not (UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.SpaceSeparator or UnicodeCategory.NonSpacingMark);

    /// <summary>Opens the font of a language and does once all that is slow only the first time, before a text is to be shown.</summary>
    public void Prepare(string language)
    {
        char letter = Scripts.Where(script => script.Language == language).Select(script => script.Letter).FirstOrDefault(language == "ru" ? 'Я' : 'A');
        _ = Typesetter.Set(new Writing($"{letter} {letter}", language, null, 30, new Vector2(10, 30), 1, Anchor.Center, new Vector2(20, 99)), this);
    }

    /// <summary>One font for a whole text if there is one, since a word with letters of several looks like a mistake. Otherwise that
    /// of the language, or the one with most of them.</summary>
    public Font Choose(Font? wanted, string text, string language)
    {
        int Count(Font font) => text.EnumerateRunes().Count(letter => Rune.IsLetter(letter) && !font.Has(letter.Value));
        IEnumerable<Font> all = wanted is null ? For(language) : For(language).Prepend(wanted);
        return all.FirstOrDefault(font => Count(font) == 0) ?? Own(language).Select(name => fonts[name].Value).FirstOrDefault() ?? all.MinBy(Count)!;
    }

    /// <summary>The font for a single sign that the chosen one lacks, if any has it.</summary>
    public Font? Replace(Rune sign, string language) => For(language).FirstOrDefault(font => font.Has(sign.Value));

    /// <summary>The signs of a text that no font has.</summary>
    public IEnumerable<Rune> FindMissing(string text) => text.EnumerateRunes().Distinct()
        .Where(sign => (IsDrawn(sign) || Rune.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark) && Replace(sign, "en") is null);

    private static IEnumerable<string> Own(string language) => Scripts.Where(script => script.Language == language).Select(script => script.Font);

    /// <summary>A language prefers its own font, since the same Chinese sign is written in several ways. Each is opened when its turn comes.</summary>
    private IEnumerable<Font> For(string language) =>
        Usual.Concat(Own(language)).Union(Scripts.Select(script => script.Font)).Select(name => fonts[name].Value);
}
