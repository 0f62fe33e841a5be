using Platform.Draw;
using Platform.Scene;
using SkiaSharp;

namespace Desktop;

/// <summary>The picture of all that lies around and behind the stage. It stands still, so it is painted once for a size of the window.</summary>
internal sealed class House(World scene) : IDisposable
{
    private SKImage? picture;
    private float density;

    public bool Fits(SKSizeI size) => picture?.Info.Size == size && density == scene.Content.PixelDensity;

    public void Draw(SKCanvas canvas, SKSizeI size)
    {
        if (!Fits(size))
        {
            scene.ScreenSize = new(size.Width, size.Height);
            scene.Frame();
            using Painter painter = new();
            using SKSurface sheet = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
            painter.Draw(scene, sheet.Canvas);
            Dispose();
            (picture, density) = (sheet.Snapshot(), scene.Content.PixelDensity);
        }

        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
    }

    public void Dispose() => picture?.Dispose();
}
