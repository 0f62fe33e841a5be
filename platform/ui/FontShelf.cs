using System.Text;
using SkiaSharp;

namespace Platform.UI;

/// <summary>Finds the font for every text: first among those of the game, then among those of the system.</summary>
internal sealed class FontShelf(Func<string, Font?> find)
{
    /// <summary>The second one has the Cyrillic letters that go with the first.</summary>
    private static readonly string[] Usual = ["Dosis-ExtraBold", "Nunito-Black"];

    /// <summary>For each language, since the same Chinese sign is written in several ways.</summary>
    private readonly Dictionary<string, List<Font>> known = [];

    /// <summary>One font for a whole text, since a word with letters of several looks like a mistake.</summary>
    public Font Choose(Font? wanted, string text, string language)
    {
        if (wanted is not null && FindMissing(wanted, text) is null)
        {
            return wanted;
        }

        lock (known)
        {
            List<Font> fonts = For(language);
            Rune missing = new('A');
            foreach (Font font in fonts)
            {
                if (FindMissing(font, text) is not { } letter)
                {
                    return font;
                }

                missing = letter;
            }

            return Add(fonts, missing.Value, language);
        }
    }

    /// <summary>The font for a single sign that the chosen one lacks.</summary>
    public Font Replace(int letter, string language)
    {
        lock (known)
        {
            List<Font> fonts = For(language);
            return fonts.Find(font => font.Has(letter)) ?? Add(fonts, letter, language);
        }
    }

    private static Rune? FindMissing(Font font, string text)
    {
        foreach (Rune letter in text.EnumerateRunes())
        {
            if (Rune.IsLetter(letter) && !font.Has(letter.Value))
            {
                return letter;
            }
        }

        return null;
    }

    private static Font Add(List<Font> fonts, int letter, string language)
    {
        string? family = letter is > 0x5FF and < 0x700 ? "Noto Sans Arabic" : null; // many fonts have these letters, few are easy to read
        SKTypeface typeface = SKFontManager.Default.MatchCharacter(family, SKFontStyle.Bold, [language.Replace('_', '-')], letter)
            ?? SKTypeface.Default;
        Font? present = fonts.Find(font => font.Typeface == typeface);
        if (present is null)
        {
            fonts.Add(present = new Font(typeface));
        }

        return present;
    }

    private List<Font> For(string language)
    {
        if (!known.TryGetValue(language, out List<Font>? fonts))
        {
            known[language] = fonts = [.. Usual.Select(find).OfType<Font>()];
        }

        return fonts;
    }
}
