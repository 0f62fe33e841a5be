using System.Numerics;
using System.Runtime.InteropServices;
using Platform.Scene;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A picture that is painted while the game runs. Its pixels count from the lower left corner, and its middle lies on the
/// object that shows it. It begins clear.</summary>
/// <param name="pixelsPerUnit">How many of its pixels make a unit of the world.</param>
/// <param name="isSmooth">Whether it is blurred where it is enlarged, or shows its pixels.</param>
public sealed class Painting(int width, int height, float pixelsPerUnit = Sprite.PixelsPerUnit, bool isSmooth = false) : Sprite("Painting")
{
    /// <summary>What has changed goes to the graphics card in bands of so many rows.</summary>
    private const int BandHeight = 64;

    private readonly uint[] pixels = new uint[width * height];
    private readonly SKImage?[] bands = new SKImage?[(height + BandHeight - 1) / BandHeight];
    private Raster? whole;

    public int Width => width;

    public int Height => height;

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    public override Box Bounds => Frame;

    internal override Box Frame => new(-Size / 2, Size / 2);

    internal override IReadOnlyList<Vector2> Edge => [Frame.Min, new(Frame.Min.X, Frame.Max.Y), Frame.Max, new(Frame.Max.X, Frame.Min.Y)];

    internal override SKShader Tile => Whole.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Clamp, Brush.Smooth);

    private Vector2 Size => new Vector2(width, height) / pixelsPerUnit;

    private Raster Whole => whole ??= new Raster(ToImage(0, height), 0, pixelsPerUnit, new Vector2(width, height) / 2);

    public Color this[int x, int y]
    {
        get
        {
            uint pixel = pixels[IndexOf(x, y)];
            float alpha = pixel >> 24;
            return alpha == 0 ? default : new Color(((pixel >> 16) & 255) / alpha, ((pixel >> 8) & 255) / alpha, (pixel & 255) / alpha, alpha / 255);
        }

        set
        {
            int index = IndexOf(x, y);
            uint pixel = Pack(value);
            if (pixels[index] != pixel)
            {
                pixels[index] = pixel;
                Change(height - 1 - y);
            }
        }
    }

    /// <summary>A photograph of what a world shows.</summary>
    /// <param name="part">The part of its screen, in shares from 0 to 1.</param>
    public static Painting Of(World world, Box part)
    {
        (Vector2 corner, Vector2 size) = (part.Min * world.ScreenSize, part.Size * world.ScreenSize);
        Painting photo = new((int)size.X, (int)size.Y, isSmooth: true);
        using SKBitmap print = new(photo.Width, photo.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using SKCanvas canvas = new(print);
        canvas.Translate(-corner.X, corner.Y + size.Y - world.ScreenSize.Y);
        using Painter painter = new();
        painter.Draw(world, canvas);
        photo.Take(print);
        return photo;
    }

    /// <summary>What was written with <see cref="ToPng"/>, or nothing if it cannot be read.</summary>
    public static Painting? FromPng(byte[] png)
    {
        using SKBitmap? file = SKBitmap.Decode(png);
        using SKBitmap? print = file?.Copy(SKColorType.Bgra8888);
        Painting? painting = print is null ? null : new Painting(print.Width, print.Height, isSmooth: true);
        painting?.Take(print!);
        return painting;
    }

    public void Fill(Color color)
    {
        Array.Fill(pixels, Pack(color));
        for (int row = 0; row < height; row += BandHeight)
        {
            Change(row);
        }
    }

    /// <summary>Paints a rectangle: its rows one after the other, the lowest first.</summary>
    public void SetBlock(int left, int bottom, int blockWidth, ReadOnlySpan<Color> colors)
    {
        for (int i = 0; i < colors.Length; i++)
        {
            this[left + (i % blockWidth), bottom + (i / blockWidth)] = colors[i];
        }
    }

    public byte[] ToPng()
    {
        using SKImage image = ToImage(0, height);
        using SKData data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    internal override Raster Rasterise(float density, float scale) => Whole;

    /// <summary>Draws it around the origin, in its own pixels. Clear bands are left out: they cost as much as painted ones.</summary>
    /// <param name="isEnlarged">Whether a pixel of it is larger than one of the canvas.</param>
    internal void Draw(SKCanvas canvas, SKPaint paint, bool isEnlarged)
    {
        SKSamplingOptions sampling = isSmooth || !isEnlarged ? Brush.Smooth : SKSamplingOptions.Default;
        for (int i = 0; i < bands.Length; i++)
        {
            int row = i * BandHeight;
            int rows = Math.Min(BandHeight, height - row);
            if (bands[i] is not null || pixels.AsSpan(row * width, rows * width).ContainsAnyExcept(0u))
            {
                canvas.DrawImage(bands[i] ??= ToImage(row, rows), -width / 2f, row - (height / 2f), sampling, paint);
            }
        }
    }

    private static uint Pack(Color color)
    {
        uint Part(float part) => (uint)((Math.Clamp(part, 0, 1) * color.A * 255) + 0.5f);
        return Part(color.B) | (Part(color.G) << 8) | (Part(color.R) << 16) | (Part(1) << 24);
    }

    private void Take(SKBitmap print) => MemoryMarshal.Cast<byte, uint>(print.GetPixelSpan()).CopyTo(pixels);

    private int IndexOf(int x, int y) => (uint)x < width && (uint)y < height
        ? ((height - 1 - y) * width) + x
        : throw new ArgumentOutOfRangeException(nameof(x), $"{x} {y} is not in a painting of {width} by {height}");

    private void Change(int row)
    {
        Version++;
        bands[row / BandHeight]?.Dispose();
        (bands[row / BandHeight], whole) = (null, null);
    }

    private SKImage ToImage(int row, int rows) => SKImage.FromPixelCopy(
        new SKImageInfo(width, rows, SKColorType.Bgra8888, SKAlphaType.Premul),
        MemoryMarshal.AsBytes(pixels.AsSpan(row * width, rows * width)));
}
