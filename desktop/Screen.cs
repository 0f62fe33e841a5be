using SkiaSharp;

namespace Desktop;

/// <summary>The pixels of the window. They are drawn by the graphics card or by the processor.</summary>
internal abstract class Screen : IDisposable
{
    private SKSurface? surface;
    private SKSizeI size;

    /// <summary>The canvas for the next picture.</summary>
    public SKCanvas Begin(SKSizeI size)
    {
        if (surface is null || this.size != size)
        {
            Clear();
            surface = Make(size);
            this.size = size;
        }

        return surface.Canvas;
    }

    /// <summary>Brings what was drawn to the window. Outside of that area nothing has changed.</summary>
    public abstract void Show(SKRectI changed);

    public void Save(string path)
    {
        using SKImage image = surface!.Snapshot();
        using SKImage copy = image.ToRasterImage(ensurePixelData: true);
        using SKData data = copy.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.ToArray());
    }

    public virtual void Dispose() => Clear();

    protected abstract SKSurface Make(SKSizeI size);

    /// <summary>Frees what was made for that surface.</summary>
    protected abstract void Free();

    private void Clear()
    {
        if (surface is not null)
        {
            surface.Dispose();
            surface = null;
            Free();
        }
    }
}
