using System.Numerics;
using SkiaSharp;

namespace Desktop;

/// <summary>The picture of the stage as a card with a paper edge. It is painted upright and then turned as a whole, which costs the same
/// for every level.</summary>
internal sealed class LeaningCard : IDisposable
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint edge = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };
    private SKSurface? sheet;

    /// <summary>The canvas on which the upright picture is to be painted.</summary>
    public SKCanvas Begin(SKCanvas screen, SKSizeI size)
    {
        if (sheet?.Canvas.DeviceClipBounds.Size != size)
        {
            sheet?.Dispose();
            SKImageInfo info = new(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque);
            sheet = (screen.Context is { } card ? SKSurface.Create(card, true, info) : null) ?? SKSurface.Create(info);
        }

        return sheet.Canvas;
    }

    /// <param name="screen">A canvas that begins at the upper left corner of the stage.</param>
    /// <param name="place">Where it is seen, counted from the lower left corner.</param>
    public void Draw(SKCanvas screen, Matrix3x2 place)
    {
        using SKImage picture = sheet!.Snapshot();
        Matrix3x2 flip = new(1, 0, 0, -1, 0, picture.Height);
        Matrix3x2 m = flip * place * flip;
        screen.Concat(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
        screen.DrawImage(picture, 0, 0, Smooth);

        float width = picture.Height / 100f;
        SKRect rim = SKRect.Inflate(SKRect.Create(picture.Width, picture.Height), width / 3, width / 3);
        (edge.Color, edge.StrokeWidth) = (new SKColor(0xFF, 0xF6, 0xE3), width);
        screen.DrawRect(rim, edge);
    }

    public void Dispose()
    {
        sheet?.Dispose();
        edge.Dispose();
    }
}
