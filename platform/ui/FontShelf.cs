using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Platform.UI;

/// <summary>Finds the font for every text: first among those of the game, then among those of the system.</summary>
internal sealed class FontShelf(Func<string, Font?> find)
{
    /// <summary>The second one has the Cyrillic letters that go with the first.</summary>
    private static readonly string[] Usual = ["Dosis-ExtraBold", "Nunito-Black"];

    private readonly Lazy<Font[]> own = new(() => [.. Usual.Select(find).OfType<Font>()]);

    /// <summary>Each language has its own, since the same Chinese sign is written in several ways.</summary>
    private readonly Dictionary<(int Letter, string Language), Font> system = [];

    /// <summary>Opens the font of a language and does once all that is slow only the first time, before a text is to be shown.</summary>
    public void Prepare(string language)
    {
        string letter = language switch
        {
            "ja" => "あ",
            "ru" => "Я",
            "ko" => "한",
            "ar" => "ع",
            "zh_CN" or "zh_TW" => "一",
            "th" => "ก",
            _ => "A",
        };
        _ = Typesetter.Set(new Writing($"{letter} {letter}", language, null, 30, new Vector2(10, 30), 1, Anchor.Center, new Vector2(20, 99)), this);
    }

    /// <summary>One font for a whole text if there is one, since a word with letters of several looks like a mistake.</summary>
    public Font Choose(Font? wanted, string text, string language)
    {
        Rune? missing = null;
        foreach (Font font in wanted is null ? own.Value : [wanted, .. own.Value])
        {
            if (FindMissing(font, text) is not { } letter)
            {
                return font;
            }

            missing = letter;
        }

        return FindInSystem(missing?.Value ?? 'A', language);
    }

    /// <summary>The font for a single sign that the chosen one lacks.</summary>
    public Font Replace(int sign, string language) => Array.Find(own.Value, font => font.Has(sign)) ?? FindInSystem(sign, language);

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

    /// <summary>One letter stands for all of its script, since asking the system takes long.</summary>
    private static (int Letter, string Language) StandsFor(int letter, string language) => letter switch
    {
        > 0x5FF and < 0x700 => ('ع', "ar"),
        > 0xDFF and < 0xE80 => ('ก', "th"),
        > 0x303F and < 0x3100 => ('あ', "ja"),
        > 0x4DFF and < 0xA000 => ('一', language),
        > 0xABFF and < 0xD7B0 => ('한', "ko"),
        _ => (letter, language),
    };

    private Font FindInSystem(int letter, string language)
    {
        (letter, language) = StandsFor(letter, language);
        lock (system)
        {
            if (!system.TryGetValue((letter, language), out Font? font))
            {
                string? family = letter == 'ع' ? "Noto Sans Arabic" : null; // many fonts have these letters, few are easy to read
                system[(letter, language)] = font = new Font(
                    SKFontManager.Default.MatchCharacter(family, SKFontStyle.Bold, [language.Replace('_', '-')], letter) ?? SKTypeface.Default)
                {
                    Scale = letter == 'ع' ? 0.85f : 1,
                };
            }

            return font;
        }
    }
}
