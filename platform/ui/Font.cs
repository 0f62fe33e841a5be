using System.Collections.Concurrent;
using SkiaSharp;

namespace Platform.UI;

/// <summary>A font of the game.</summary>
public sealed class Font : IDisposable
{
    /// <summary>Its measures are exact only when it is large.</summary>
    private const float Large = 100;

    private readonly SKFont font;

    /// <summary>Skia answers only one thread at a time.</summary>
    private readonly ConcurrentDictionary<int, bool> letters = [];

    internal Font(SKTypeface typeface)
    {
        Typeface = typeface;
        font = new SKFont(typeface, Large);
        SKFontMetrics metrics = font.Metrics;
        LineHeight = MathF.Min(1.5f, (metrics.Descent - metrics.Ascent + metrics.Leading) / Large); // some leave room for rare marks
        Scale = Has('ع') ? 0.85f : 1;
    }

    internal SKTypeface Typeface { get; }

    /// <summary>Arabic letters look larger than others of the same size.</summary>
    internal float Scale { get; }

    /// <summary>How high a line is, for letters of size 1.</summary>
    internal float LineHeight { get; }

    public void Dispose() => font.Dispose();

    internal bool Has(int letter) => letters.GetOrAdd(letter, static (letter, font) => font.ContainsGlyph(letter), font);
}
