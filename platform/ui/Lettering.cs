using Platform.Draw;
using SkiaSharp;

namespace Platform.UI;

/// <summary>Letters of one font and colour, each in its place.</summary>
internal sealed class Lettering
{
    private readonly SKFont font;
    private readonly ushort[] glyphs;
    private readonly SKPoint[] places;

    public Lettering(SKFont font, ushort[] glyphs, SKPoint[] places, Color? color)
    {
        (this.font, this.glyphs, this.places, Color) = (font, glyphs, places, color);
        using SKTextBlobBuilder builder = new();
        builder.AddPositionedRun(glyphs, font, places);
        Letters = builder.Build()!;
    }

    public SKTextBlob Letters { get; }

    /// <summary>Their own colour; without one they have that of the label.</summary>
    public Color? Color { get; }

    /// <summary>The rectangles of all letters that can be seen.</summary>
    public IEnumerable<SKRect> Boxes()
    {
        font.GetGlyphWidths(glyphs, out SKRect[] boxes);
        for (int i = 0; i < boxes.Length; i++)
        {
            if (!boxes[i].IsEmpty)
            {
                boxes[i].Offset(places[i]);
                yield return SKRect.Inflate(boxes[i], 1, 1);
            }
        }
    }
}
