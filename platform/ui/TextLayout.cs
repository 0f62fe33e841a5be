using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Platform.Draw;
using SkiaSharp;
using Topten.RichTextKit;

namespace Platform.UI;

/// <summary>A text with every letter in its place, measured from the upper left corner of its room, with y downwards.</summary>
internal sealed partial class TextLayout
{
    /// <summary>Most fonts want more room between the lines than our short texts need.</summary>
    private const float LineHeight = 0.91f;

    /// <summary>Half the height of a capital letter: so far the letters stand below the middle of their line.</summary>
    private const float HalfCapital = 0.35f;

    private readonly Writing writing;
    private readonly TextBlock block = new() { Alignment = TextAlignment.Left };
    private readonly List<Font> fonts = [];

    private readonly List<Piece> pieces = [];

    /// <summary>How large the letters are shown, to fit.</summary>
    private readonly float scale = 1;

    static TextLayout() => FontFallback.CharacterMatcher = new NoMatcher();

    public TextLayout(Writing writing, FontShelf shelf)
    {
        this.writing = writing;
        List<TextSpan> spans = TextSpan.Read(WithBreaks(writing.Text, writing.Language));
        fonts.Add(shelf.Choose(writing.Font, string.Concat(spans.Select(span => span.Text)), writing.Language));
        block.FontMapper = new Mapper(fonts);
        foreach (TextSpan span in spans)
        {
            Add(span, shelf);
        }

        if (block.Length == 0)
        {
            return;
        }

        float size = FindSize();
        scale = size / writing.FontSize;
        Wrap(size);
        if (block.Lines.Count > 1 && writing.Align.Point().X == 0.5f)
        {
            Balance();
        }

        Place();
    }

    /// <summary>What is written, with its edge.</summary>
    public SKRect Ink { get; private set; }

    /// <param name="canvas">Where the upper left corner of the room is the origin.</param>
    /// <param name="pen">It is set up anew.</param>
    /// <param name="color">The colour of all pieces that have none of their own.</param>
    /// <param name="edge">The colour of an edge around the letters, a tenth of their size wide.</param>
    public void Draw(SKCanvas canvas, SKPaint pen, Color color, Color edge)
    {
        canvas.Scale(scale);
        if (edge.A > 0)
        {
            (pen.Style, pen.StrokeWidth, pen.ColorF) = (SKPaintStyle.Stroke, 2 * EdgeWidth, edge.ToSkia());
            foreach (Piece piece in pieces)
            {
                canvas.DrawText(piece.Letters, 0, 0, pen);
            }
        }

        pen.Style = SKPaintStyle.Fill;
        foreach (Piece piece in pieces)
        {
            pen.ColorF = (piece.Color is { } special ? special with { A = color.A } : color).ToSkia();
            canvas.DrawText(piece.Letters, 0, 0, pen);
        }
    }

    /// <summary>The rectangle around each letter that can be seen, and whether it has a colour of its own.</summary>
    public IEnumerable<(SKRect Place, bool HasColor)> Letters()
    {
        foreach (Piece piece in pieces)
        {
            piece.Font.GetGlyphWidths(piece.Glyphs, out SKRect[] bounds);
            for (int i = 0; i < bounds.Length; i++)
            {
                if (!bounds[i].IsEmpty)
                {
                    bounds[i].Offset(piece.Points[i]);
                    bounds[i].Inflate(1, 1);
                    yield return (new SKRect(bounds[i].Left * scale, bounds[i].Top * scale, bounds[i].Right * scale, bounds[i].Bottom * scale), piece.Color is not null);
                }
            }
        }
    }

    /// <summary>The same as a picture, for shaders.</summary>
    public Sprite Print(Color color, Color edge) => new DrawnSprite(writing.Text, Vector2.Zero, () =>
    {
        using SKPictureRecorder recorder = new();
        using SKPaint pen = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        const float PixelsPerPixel = Sprite.PixelsPerUnit / Canvas.PixelsPerUnit;
        SKCanvas canvas = recorder.BeginRecording(SKRect.Create(Ink.Left * PixelsPerPixel, Ink.Top * PixelsPerPixel, Ink.Width * PixelsPerPixel, Ink.Height * PixelsPerPixel));
        canvas.Scale(PixelsPerPixel);
        Draw(canvas, pen, color, edge);
        return recorder.EndRecording();
    });

    /// <summary>Thai has no blanks, so its texts say where a line may break. Korean has them and breaks nowhere else.</summary>
    private static string WithBreaks(string text, string language) => language switch
    {
        "th" => text.Replace('|', '\u200B'),
        "ko" => InsideKoreanWord().Replace(text, "\u2060"),
        _ => text,
    };

    [GeneratedRegex("(?<=[가-힣])(?=[가-힣])")]
    private static partial Regex InsideKoreanWord();

    private static bool IsOfWord(int letter) => letter < 0x1100 && Rune.IsLetterOrDigit(new Rune(letter));

    /// <summary>Adds a piece, in runs of one font each.</summary>
    private void Add(TextSpan span, FontShelf shelf)
    {
        StringBuilder run = new();
        int current = 0;
        foreach (Rune letter in span.Text.EnumerateRunes())
        {
            int font = fonts[0].Has(letter.Value) ? 0 : IsDrawn(letter) ? IndexOf(shelf.Replace(letter.Value, writing.Language)) : current;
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
                FontSize = span.Size ?? writing.FontSize,
                TextColor = span.Color is { } color ? (SKColor)color.ToSkia() : SKColors.Empty,
            });
            run.Clear();
        }
    }

    private float EdgeWidth => writing.FontSize / 10;

    private static bool IsDrawn(Rune letter) => Rune.GetUnicodeCategory(letter)
        is not (UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.SpaceSeparator or UnicodeCategory.NonSpacingMark);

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
            if (IsOfWord(block.CodePoints[end - 1]) && IsOfWord(block.CodePoints[end]))
            {
                return true;
            }
        }

        return false;
    }

    private float SizeOf(TextLine line) => line.Runs.Count == 0 ? writing.FontSize : line.Runs.Max(run => run.Style.FontSize);

    private float HeightOf(TextLine line) => SizeOf(line) * fonts[0].LineHeight * LineHeight * writing.LineSpacing;

    private void Place()
    {
        Vector2 room = writing.Room / scale;
        Vector2 align = writing.Align.Point();
        float y = (room.Y - block.Lines.Sum(HeightOf)) * (1 - align.Y);
        foreach (TextLine line in block.Lines)
        {
            float height = HeightOf(line);
            Place(line, (room.X - line.Width) * align.X, y + (height / 2) + (HalfCapital * SizeOf(line)));
            y += height;
        }

        SKRect ink = SKRect.Empty;
        foreach (Piece piece in pieces)
        {
            ink.Union(piece.Letters.Bounds);
        }

        ink.Inflate(EdgeWidth, EdgeWidth);
        Ink = new SKRect(ink.Left * scale, ink.Top * scale, ink.Right * scale, ink.Bottom * scale);
    }

    private void Place(TextLine line, float left, float baseline)
    {
        FontRun[] runs = [.. line.Runs.Where(run => run.RunKind != FontRunKind.TrailingWhitespace && run.Glyphs.Length > 0)];
        SKPoint shift = runs.Length == 0 ? default : new(left - runs.Min(run => run.XCoord), baseline - line.YCoord - line.BaseLine);
        foreach (FontRun run in runs)
        {
            SKFont font = new(run.Typeface, run.Style.FontSize) { Subpixel = true, Hinting = SKFontHinting.None };
            ushort[] glyphs = run.Glyphs.ToArray();
            SKPoint[] points = Array.ConvertAll(run.GlyphPositions.ToArray(), point => point + shift);
            using SKTextBlobBuilder letters = new();
            letters.AddPositionedRun(glyphs, font, points);
            SKColor color = run.Style.TextColor;
            Color? own = color.Alpha == 0 ? null : new Color(color.Red / 255f, color.Green / 255f, color.Blue / 255f);
            pieces.Add(new Piece(letters.Build()!, own, font, glyphs, points));
        }
    }

    /// <summary>Letters of one font and colour.</summary>
    private sealed record Piece(SKTextBlob Letters, Color? Color, SKFont Font, ushort[] Glyphs, SKPoint[] Points);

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
