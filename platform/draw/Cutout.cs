using System.Runtime.InteropServices;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A picture without the clear pixels around it. When it is turned or scaled without a graphics card, they would cost as much as
/// all others.</summary>
internal sealed class Cutout(SKImage image)
{
    private const int Bands = 16;
    private const int LeastBandHeight = 8;

    /// <summary>One line around a stack of bands that cover all painted pixels, with one to spare for smoothing. A rectangle for each
    /// band would leave pinholes between them when it is turned.</summary>
    public SKPath Outline { get; } = FindOutline(image);

    public SKShader Fill { get; } = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Brush.Smooth);

    private static SKPath FindOutline(SKImage image)
    {
        using SKPixmap pixels = image.PeekPixels();
        ReadOnlySpan<uint> colors = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        (int width, int height, int stride) = (image.Width, image.Height, pixels.RowBytes / sizeof(uint));
        int band = Math.Max(height / Bands, LeastBandHeight);
        Span<SKPoint> corners = stackalloc SKPoint[4 * ((height + band - 1) / band)]; // down the right side and up the left
        for (int top = 0, i = 0; top < height; top += band, i += 2)
        {
            (int left, int right) = (width, 0);
            for (int y = Math.Max(top - 1, 0); y <= Math.Min(top + band, height - 1); y++)
            {
                ReadOnlySpan<uint> row = colors.Slice(y * stride, width);
                if (row.IndexOfAnyExcept(0u) is >= 0 and var first)
                {
                    (left, right) = (Math.Min(left, first - 1), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 2));
                }
            }

            (left, right) = left < right ? (Math.Max(left, 0), Math.Min(right, width)) : (0, 0);
            int bottom = Math.Min(top + band, height);
            (corners[i], corners[i + 1]) = (new SKPoint(right, top), new SKPoint(right, bottom));
            (corners[^(i + 1)], corners[^(i + 2)]) = (new SKPoint(left, top), new SKPoint(left, bottom));
        }

        using SKPathBuilder outline = new();
        outline.AddPoly(corners);
        return outline.Detach();
    }
}
