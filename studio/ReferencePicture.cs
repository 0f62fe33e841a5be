using System.Numerics;
using Platform.Draw;
using Platform.Resources;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>The meadow and two figures: what the bench compares every picture with. It is drawn by bare Skia calls, so that it does not
/// slow down together with the painter.</summary>
internal sealed class ReferencePicture
{
    private readonly List<(SKImage Image, SKMatrix Place)> pictures = [];

    public ReferencePicture(Content content)
    {
        World world = new(content);
        SceneObject scene = world.Add(content.Load("BenchReference"));
        for (int i = 0; i < World.FramesPerSecond / 2; i++)
        {
            world.Frame(); // figures at rest have no part turned, and would be drawn faster than in any level
        }

        foreach (SpriteRenderer part in Painter.FromBack(scene).OfType<SpriteRenderer>())
        {
            Raster raster = part.Sprite!.Rasterise(content.PixelDensity, Brush.SizeOf(part.Transform.Flat));
            Matrix3x2 toUnits = Matrix3x2.CreateTranslation(-raster.Pivot) * Matrix3x2.CreateScale(1 / raster.PerUnit, -1 / raster.PerUnit);
            pictures.Add((raster.Image, Brush.ToSkia(toUnits * part.Transform.Flat * world.Camera.ToCanvas)));
        }
    }

    public void Draw(SKCanvas canvas)
    {
        canvas.Clear(SKColors.Black);
        foreach ((SKImage image, SKMatrix place) in pictures)
        {
            canvas.SetMatrix(in place);
            canvas.DrawImage(image, 0, 0, Brush.Smooth);
        }

        canvas.ResetMatrix();
    }
}
