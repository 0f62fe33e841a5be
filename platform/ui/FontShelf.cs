using System.Numerics;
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
    private readonly Dictionary<(int Sign, string Language), Font> signs = [];

    /// <summary>Opens the font of a language and does once all that is slow only the first time, before a text is to be shown.</summary>
    public void Prepare(string language)
    {
        string letter = language switch
        {
            "ja" => "あ",
            "ru" => "Я",
            "ko" => "한",
            "ar" => "ع",
            "zh_CN" => "简",
            "zh_TW" => "繁",
            "th" => "ก",
            _ => "A",
        };
        _ = new TextLayout(new Writing($"{letter} {letter}", language, null, 30, new Vector2(10, 30), 1, Anchor.Center, new Vector2(20, 99)), this);
    }

    /// <summary>One font for a whole text if there is one, since a word with letters of several looks like a mistake.</summary>
    public Font Choose(Font? wanted, string text, string language)
    {
        if (wanted is not null && FindMissing(wanted, text) is null)
        {
            return wanted;
        }

        lock (known)
        {
            List<Font> fonts = For(language);
            Rune? missing = null;
            foreach (Font font in fonts)
            {
                if (FindMissing(font, text) is not { } letter)
                {
                    return font;
                }

                missing ??= letter;
            }

            int first = missing?.Value ?? 'A';
            Font? nearest = fonts.Find(font => font.Has(first));
            if (nearest is null)
            {
                fonts.Add(nearest = FindInSystem(first, language));
            }

            return nearest;
        }
    }

    /// <summary>The font for a single sign that the chosen one lacks.</summary>
    public Font Replace(int sign, string language)
    {
        lock (known)
        {
            if (!signs.TryGetValue((sign, language), out Font? font))
            {
                signs[(sign, language)] = font = For(language).Find(font => font.Has(sign)) ?? FindInSystem(sign, language);
            }

            return font;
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

    private static Font FindInSystem(int letter, string language)
    {
        string? family = letter is > 0x5FF and < 0x700 ? "Noto Sans Arabic" : null; // many fonts have these letters, few are easy to read
        return new Font(SKFontManager.Default.MatchCharacter(family, SKFontStyle.Bold, [language.Replace('_', '-')], letter)
            ?? SKTypeface.Default);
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
