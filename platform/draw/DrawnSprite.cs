using System.Numerics;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>A picture of an art file. It is drawn as a vector picture once, and from then on only its pixels are copied.</summary>
internal sealed class DrawnSprite : Sprite
{
    /// <summary>Wider pictures are scenery: they are seen as they are, and would need too much memory if they were finer.</summary>
    private const int SceneryWidth = 1000;
    private const int SmallestSize = -5;
    private const int LargestSize = 2;

    private readonly Lock drawing = new();
    private readonly Lazy<SKPicture> picture;
    private readonly Lazy<Box> bounds;
    private readonly Lazy<SKShader> tile;
    private readonly Raster?[] rasters = new Raster?[LargestSize - SmallestSize + 1];
    private readonly Vector2 pivot;

    public DrawnSprite(string name, Vector2 pivot, Func<SKPicture> draw)
        : base(name)
    {
        this.pivot = pivot;
        picture = new Lazy<SKPicture>(draw);
        bounds = new Lazy<Box>(Measure);
        tile = new Lazy<SKShader>(DrawTile);
    }

    public override Box Bounds => bounds.Value;

    internal override Box Frame
    {
        get
        {
            SKRect area = picture.Value.CullRect;
            return new Box(ToUnits(area.Left, area.Bottom), ToUnits(area.Right, area.Top));
        }
    }

    internal override SKShader Tile => tile.Value;

    /// <summary>The pixels of the picture. They are drawn at a few sizes, each twice the one before, so that they never need to be
    /// enlarged, nor shrunk to less than half.</summary>
    internal override Raster Rasterise(float density, float scale)
    {
        bool isScenery = picture.Value.CullRect.Width > SceneryWidth;
        float spare = isScenery ? 1 : 1.25f; // room for a figure to stretch without being drawn anew
        int size = (int)MathF.Ceiling(MathF.Log2(MathF.Max(scale, 0.001f) / spare) - 0.001f);
        size = Math.Clamp(size, SmallestSize, isScenery ? 0 : LargestSize);
        ref Raster? raster = ref rasters[size - SmallestSize];
        if (raster is null || raster.Density != density)
        {
            lock (drawing)
            {
                if (raster is null || raster.Density != density)
                {
                    raster = Draw(density, density * spare * MathF.Pow(2, size));
                }
            }
        }

        return raster;
    }

    private Raster Draw(float density, float scale)
    {
        SKRect area = picture.Value.CullRect;
        var pixels = SKRectI.Ceiling(new SKRect(area.Left * scale, area.Top * scale, area.Right * scale, area.Bottom * scale), true);
        pixels.Inflate(1, 1);
        using SKSurface surface = SKSurface.Create(new SKImageInfo(pixels.Width, pixels.Height));
        surface.Canvas.Translate(-pixels.Left, -pixels.Top);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(picture.Value);
        return new Raster(surface.Snapshot(), density, PixelsPerUnit * scale, (pivot * scale) - new Vector2(pixels.Left, pixels.Top));
    }

    private SKShader DrawTile()
    {
        SKRect area = picture.Value.CullRect;
        var place = SKMatrix.CreateTranslation(area.Left - pivot.X, area.Top - pivot.Y);
        return picture.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Clamp, SKFilterMode.Linear, place, area);
    }

    /// <summary>The recorded picture only knows a frame around the control points of its curves, so this looks at a small print.</summary>
    private Box Measure()
    {
        float scale = Borders is null ? 0.25f : 1; // what is stretched must fit exactly
        SKRect area = picture.Value.CullRect;
        using SKBitmap print = new((int)(area.Width * scale) + 1, (int)(area.Height * scale) + 1, SKColorType.Alpha8, SKAlphaType.Premul);
        using SKCanvas canvas = new(print);
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPicture(picture.Value);
        ReadOnlySpan<byte> alphas = print.GetPixelSpan();
        (int left, int top, int right, int bottom) = (print.Width, print.Height, 0, 0);
        for (int y = 0; y < print.Height; y++)
        {
            ReadOnlySpan<byte> row = alphas.Slice(y * print.RowBytes, print.Width);
            int first = row.IndexOfAnyInRange((byte)100, (byte)255);
            if (first >= 0)
            {
                (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyInRange((byte)100, (byte)255) + 1));
                (top, bottom) = (Math.Min(top, y), y + 1);
            }
        }

        return right == 0 ? default : new Box(
            ToUnits((left / scale) + area.Left, (bottom / scale) + area.Top),
            ToUnits((right / scale) + area.Left, (top / scale) + area.Top));
    }

    private Vector2 ToUnits(float x, float y) => (new Vector2(x, y) - pivot) * new Vector2(1, -1) / PixelsPerUnit;
}
