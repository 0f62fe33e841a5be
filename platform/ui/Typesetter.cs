using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Platform.Draw;
using SkiaSharp;
using Topten.RichTextKit;

namespace Platform.UI;

/// <summary>Puts every letter of a text in its place: it finds the fonts, the size that fits, and where the lines break.</summary>
internal sealed partial class Typesetter
{
    /// <summary>Most fonts want more room between the lines than our short texts need.</summary>
    private const float LineHeight = 0.91f;

    /// <summary>Half the height of a capital letter: so far the letters stand below the middle of their line.</summary>
    private const float HalfCapital = 0.35f;

    /// <summary>Between two letters it keeps them on one line.</summary>
    private const char Joiner = '\u2060';

    /// <summary>They never begin a line.</summary>
    private const string Ends = "。、！？…」』）";

    /// <summary>How much smaller the letters may get for the sake of whole sentences.</summary>
    private const float LeastForSentences = 0.9f;

    private readonly Writing writing;
    private readonly TextBlock block = new() { Alignment = TextAlignment.Left };
    private readonly List<Font> fonts = [];

    static Typesetter() => FontFallback.CharacterMatcher = new NoMatcher();

    private Typesetter(Writing writing, FontShelf shelf)
    {
        this.writing = writing;
        List<TextSpan> spans = TextSpan.Read(WithBreaks(writing.Text, writing.Language));
        fonts.Add(shelf.Choose(writing.Font, string.Concat(spans.Select(span => span.Text)), writing.Language));
        block.FontMapper = new Mapper(fonts);
        foreach (TextSpan span in spans)
        {
            Add(span, shelf);
        }
    }

    public static TextLayout Set(Writing writing, FontShelf shelf)
    {
        if (SetNumber(writing, shelf) is { } number)
        {
            return number;
        }

        Typesetter setter = new(writing, shelf);
        if (setter.block.Length == 0)
        {
            return new TextLayout([], 1, 0);
        }

        float size = setter.FindSize();
        setter.Wrap(size);
        bool isCentred = writing.Align.Point().X == 0.5f;
        if (isCentred && setter.block.Lines.Count == 2 && SetSentences(writing, shelf, size * LeastForSentences) is { } layout)
        {
            return layout;
        }

        if (isCentred && setter.block.Lines.Count > 1)
        {
            setter.Balance();
        }

        return setter.Place(size);
    }

    /// <summary>Two lines read best when the second begins with a sentence. Chinese, which shows no words, may also break at a comma.</summary>
    /// <param name="writing">What fills two lines.</param>
    /// <param name="shelf">Has the fonts.</param>
    /// <param name="least">Smaller letters are not worth it.</param>
    private static TextLayout? SetSentences(Writing writing, FontShelf shelf, float least)
    {
        IEnumerable<(Typesetter Setter, float Size)> ways =
            from Match end in BetweenSentences().Matches(writing.Text)
            let setter = new Typesetter(writing with { Text = $"{writing.Text[..end.Index]}\n{writing.Text[(end.Index + end.Length)..]}" }, shelf)
            let size = setter.FindSize()
            where size >= least && setter.Fits(size) && setter.block.Lines.Count == 2
            orderby writing.Text[end.Index - 1] == '，', setter.block.MeasuredWidth
            select (setter, size);
        return ways.FirstOrDefault() is { Setter: { } best } way ? best.Place(way.Size) : null;
    }

    /// <summary>A number that counts is set anew in every frame. Digits of a fixed size on one line need no shaping, which spares most of the garbage.</summary>
    private static TextLayout? SetNumber(Writing writing, FontShelf shelf)
    {
        string text = writing.Text;
        if (text == "" || writing.BestFit.X > 0 || text.AsSpan().ContainsAnyExceptInRange('0', '9'))
        {
            return null;
        }

        Font face = shelf.Choose(writing.Font, text, writing.Language);
        SKFont font = new(face.Typeface, writing.FontSize * face.Scale) { Subpixel = true, Hinting = SKFontHinting.None };
        ushort[] glyphs = font.GetGlyphs(text);
        Vector2 size = new(font.MeasureText(glyphs), font.Size * face.LineHeight * LineHeight * writing.LineSpacing);
        if (glyphs.Contains((ushort)0) || (writing.Room.X > 0 && size.X > writing.Room.X))
        {
            return null;
        }

        Vector2 align = writing.Align.Point();
        SKPoint start = new((writing.Room.X - size.X) * align.X, ((writing.Room.Y - size.Y) * (1 - align.Y)) + (size.Y / 2) + (HalfCapital * font.Size));
        return new TextLayout([new Lettering(font, glyphs, font.GetGlyphPositions(glyphs, start), null)], 1, writing.FontSize / 10);
    }

    /// <summary>Thai has no blanks, so its texts say where a line may break; a number, the sign ๆ and what follows a colon stay with the word before. Korean has them and breaks nowhere else. A Japanese line
    /// begins with a phrase, and these begin mostly where the writing changes. A Russian word of one letter goes with the next.</summary>
    private static string WithBreaks(string text, string language) => language switch
    {
        "th" => InsideThaiPhrase().Replace(text, "\u00A0").Replace('|', '\u200B'),
        "ko" => InsideKoreanWord().Replace(text, $"{Joiner}"),
        "ja" => InsideJapanesePhrase().Replace(text, $"{Joiner}"),
        "ru" => AfterRussianLetter().Replace(text, "\u00A0"),
        _ => text,
    };

    [GeneratedRegex(@"(?<=[.!?؟]) (?=\S)|(?<=[。！？，])(?=[^」』）！？])")]
    private static partial Regex BetweenSentences();

    [GeneratedRegex(@"(?<=[^\d\s]) (?=[\dๆ])|(?<=:) (?=[ก-๛])")]
    private static partial Regex InsideThaiPhrase();

    [GeneratedRegex("(?<=[가-힣])(?=[가-힣])")]
    private static partial Regex InsideKoreanWord();

    [GeneratedRegex("(?<=[ぁ-ヿ一-龯々])(?=[ぁ-ヿ一-龯々])(?<!を|[ぁ-ん-[おご]](?=[ァ-ヺ一-龯]))")]
    private static partial Regex InsideJapanesePhrase();

    [GeneratedRegex(@"(?<=\b[А-яё]) ")]
    private static partial Regex AfterRussianLetter();

    /// <summary>A vowel or a tone above or below a Thai letter is no letter of its own.</summary>
    private static bool IsOfWord(int letter) =>
        letter < 0x1100 && (Rune.IsLetterOrDigit(new Rune(letter)) || Rune.GetUnicodeCategory(new Rune(letter)) == UnicodeCategory.NonSpacingMark);

    /// <summary>Adds a piece, in runs of one font each.</summary>
    private void Add(TextSpan span, FontShelf shelf)
    {
        StringBuilder run = new();
        int current = 0;
        foreach (Rune letter in span.Text.EnumerateRunes())
        {
            int font = fonts[0].Has(letter.Value) ? 0 : FontShelf.IsDrawn(letter) ? IndexOf(shelf.Replace(letter, writing.Language) ?? fonts[0]) : current;
            if (font != current)
            {
                AddRun();
                current = font;
            }

            run.Append(letter);
        }

        AddRun();

        void AddRun()
        {
            block.AddText(run.ToString(), new Style
            {
                FontFamily = current.ToString(CultureInfo.InvariantCulture),
                FontSize = (span.Size ?? writing.FontSize) * fonts[current].Scale,
                TextColor = span.Color is { } color ? (SKColor)color.ToSkia() : SKColors.Empty,
            });
            run.Clear();
        }
    }

    private int IndexOf(Font font)
    {
        int index = fonts.IndexOf(font);
        if (index < 0)
        {
            fonts.Add(font);
            index = fonts.Count - 1;
        }

        return index;
    }

    /// <summary>The largest size in which the whole text has room.</summary>
    private float FindSize()
    {
        (int low, int high) = ((int)writing.BestFit.X, (int)writing.BestFit.Y);
        if (low <= 0)
        {
            return writing.FontSize;
        }

        for (int size = high; low < high; size = (low + high + 1) / 2)
        {
            (low, high) = Fits(size) ? (size, high) : (low, size - 1);
        }

        return low;
    }

    private bool Fits(float size)
    {
        Wrap(size);
        Vector2 room = writing.Room * writing.FontSize / size;
        float first = SizeOf(block.Lines[0]) * (1 - (fonts[0].LineHeight * LineHeight));
        return (room.X <= 0 || (block.MeasuredWidth <= room.X && !IsWordBroken()))
            && (room.Y <= 0 || first + block.Lines.Sum(HeightOf) <= room.Y);
    }

    private void Wrap(float size)
    {
        block.MaxWidth = writing.Room.X > 0 ? writing.Room.X * writing.FontSize / size : null;
        block.Layout();
    }

    /// <summary>Makes the lines about equally long.</summary>
    private void Balance()
    {
        int count = block.Lines.Count;
        bool isBroken = IsWordBroken();
        (float low, float high) = (0, block.MeasuredWidth);
        while (high - low > writing.FontSize / 2)
        {
            float width = (low + high) / 2;
            Wrap();
            (low, high) = block.Lines.Count == count && IsWordBroken() == isBroken ? (low, width) : (width, high);

            void Wrap()
            {
                block.MaxWidth = width;
                block.Layout();
            }
        }

        block.MaxWidth = high;
        block.Layout();
    }

    private bool IsWordBroken()
    {
        for (int i = 0; i < block.Lines.Count - 1; i++)
        {
            int end = block.Lines[i].End;
            (int last, int next) = (block.CodePoints[end - 1], block.CodePoints[end]);
            if (last == Joiner || next == Joiner || Ends.Contains((char)next) || (IsOfWord(last) && IsOfWord(next)))
            {
                return true;
            }
        }

        return false;
    }

    private float SizeOf(TextLine line) => line.Runs.Count == 0 ? writing.FontSize : line.Runs.Max(run => run.Style.FontSize);

    private float HeightOf(TextLine line) => SizeOf(line) * fonts[0].LineHeight * LineHeight * writing.LineSpacing;

    private TextLayout Place(float size)
    {
        Vector2 align = writing.Align.Point();
        List<Lettering> pieces = [];
        float scale = size / writing.FontSize;
        Vector2 room = writing.Room / scale;
        float y = (room.Y - block.Lines.Sum(HeightOf)) * (1 - align.Y);
        foreach (TextLine line in block.Lines)
        {
            float height = HeightOf(line);
            pieces.AddRange(Place(line, new SKPoint((room.X - line.Width) * align.X, y + (height / 2) + (HalfCapital * SizeOf(line)))));
            y += height;
        }

        return new TextLayout(pieces, scale, writing.FontSize / 10);
    }

    private static IEnumerable<Lettering> Place(TextLine line, SKPoint start)
    {
        FontRun[] runs = [.. line.Runs.Where(run => run.RunKind != FontRunKind.TrailingWhitespace && run.Glyphs.Length > 0)];
        foreach (FontRun run in runs)
        {
            SKPoint shift = start - new SKPoint(runs.Min(each => each.XCoord), line.YCoord + line.BaseLine);
            SKFont font = new(run.Typeface, run.Style.FontSize) { Subpixel = true, Hinting = SKFontHinting.None };
            SKColor color = run.Style.TextColor;
            yield return new Lettering(
                font, run.Glyphs.ToArray(), Array.ConvertAll(run.GlyphPositions.ToArray(), point => point + shift),
                color.Alpha == 0 ? null : new Color(color.Red / 255f, color.Green / 255f, color.Blue / 255f));
        }
    }

    /// <summary>Every letter already comes with a font that has it.</summary>
    private sealed class NoMatcher : ICharacterMatcher
    {
        public SKTypeface? MatchCharacter(
            string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character) => null;
    }

    private sealed class Mapper(List<Font> fonts) : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            fonts[int.Parse(style.FontFamily, CultureInfo.InvariantCulture)].Typeface;
    }
}
