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
    private readonly Lazy<Vector2[]> edge;
    private readonly Lazy<Box> bounds;
    private readonly Lazy<SKShader> tile;
    private readonly Raster?[] rasters = new Raster?[LargestSize - SmallestSize + 1];
    private readonly Vector2 pivot;

    public DrawnSprite(string name, Vector2 pivot, Func<SKPicture> draw)
        : base(name)
    {
        this.pivot = pivot;
        picture = new Lazy<SKPicture>(draw);
        tile = new Lazy<SKShader>(DrawTile);
        edge = new Lazy<Vector2[]>(FindEdge);
        bounds = new Lazy<Box>(() => edge.Value.Length == 0 ? default : edge.Value.Aggregate(Box.Nowhere, (box, point) => box | new Box(point, point)));
    }

    /// <summary>The parts of a place stand still. Drawn pixel for pixel, they are copied several times as fast.</summary>
    public bool IsOfPlace { get; init; }

    public override Box Bounds => bounds.Value;

    internal override IReadOnlyList<Vector2> Edge => edge.Value;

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
        float spare = isScenery || IsOfPlace ? 1 : 1.25f; // room for a figure to stretch without being drawn anew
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
        SKImage image = surface.Snapshot();
        Vector2 middle = (pivot * scale) - new Vector2(pixels.Left, pixels.Top);
        return new Raster(image, density, PixelsPerUnit * scale, middle) { HasMargin = true, Cutout = new Cutout(image) };
    }

    private SKShader DrawTile()
    {
        SKRect area = picture.Value.CullRect;
        using SKSurface surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height)));
        surface.Canvas.Scale(surface.Canvas.DeviceClipBounds.Width / area.Width, surface.Canvas.DeviceClipBounds.Height / area.Height);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.DrawPicture(picture.Value);
        using SKImage tile = surface.Snapshot();
        var place = SKMatrix.CreateScaleTranslation(
            area.Width / tile.Width, area.Height / tile.Height, area.Left - pivot.X, area.Top - pivot.Y);
        return tile.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest), place);
    }

    /// <summary>The recorded picture only knows a frame around the control points of its curves, so this looks at a small print. By how much
    /// the pixels at the edge are covered, it knows that edge more exactly than they are large.</summary>
    private Vector2[] FindEdge()
    {
        const int Painted = 100;
        float scale = Borders is null ? 0.25f : 1; // what is stretched must fit exactly
        SKRect area = picture.Value.CullRect;
        using SKBitmap print = new((int)(area.Width * scale) + 3, (int)(area.Height * scale) + 3, SKColorType.Alpha8, SKAlphaType.Premul);
        using SKCanvas canvas = new(print);
        canvas.Translate(1, 1);
        canvas.Scale(scale);
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPicture(picture.Value);
        byte[] row = new byte[print.Width];
        byte[] Read(int y)
        {
            print.GetPixelSpan().Slice(y * print.RowBytes, print.Width).CopyTo(row);
            return row;
        }

        float[] covered = [.. Enumerable.Range(0, print.Height).Select(y => Read(y).Max() / 255f)];
        List<Vector2> points = new(4 * print.Height);
        void Add(float x, float y) => points.Add(ToUnits(((x - 1) / scale) + area.Left, ((y - 1) / scale) + area.Top));
        for (int y = 1; y < print.Height - 1; y++)
        {
            Read(y);
            float full = covered[y] * 255;
            byte least = (byte)MathF.Ceiling(Painted * covered[y]);
            int first = row.AsSpan().IndexOfAnyInRange(least, byte.MaxValue);
            int last = row.AsSpan().LastIndexOfAnyInRange(least, byte.MaxValue);
            if (full >= Painted)
            {
                float left = first + 1 - ((row[first] + row[first - 1]) / full);
                float right = last + ((row[last] + row[last + 1]) / full);
                float top = covered[y - 1] * 255 < Painted ? y + 1 - covered[y] - covered[y - 1] : y + 0.5f;
                float bottom = covered[y + 1] * 255 < Painted ? y + covered[y] + covered[y + 1] : top;
                Add(left, top);
                Add(right, top);
                Add(left, bottom);
                Add(right, bottom);
            }
        }

        return [.. points];
    }

    private Vector2 ToUnits(float x, float y) => (new Vector2(x, y) - pivot) * new Vector2(1, -1) / PixelsPerUnit;
}
