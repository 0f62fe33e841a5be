using Platform.Draw;
using Platform.Resources;
using SkiaSharp;

namespace Studio;

/// <summary>The meadow and two figures: what the bench compares every picture with. It is drawn by bare Skia calls, so that it does not
/// slow down together with the painter.</summary>
internal sealed class ReferencePicture(Content content) : IDisposable
{
    private static readonly string[] Layers = ["Sky", "Far", "Hills", "Floor", "Front"];
    private static readonly string[] Figures = ["Abel", "Goblin"];

    private readonly Raster[] layers = Array.ConvertAll(Layers, name => content.Sprite($"Meadow/{name}")!.Rasterise(0.5f, 1));
    private readonly Raster[] figures = Array.ConvertAll(Figures, name => content.Sprite(name)!.Rasterise(0.5f, 1.4f));
    private readonly SKPaint paint = new();

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        foreach (Raster layer in layers)
        {
            Draw(canvas, layer, new SKPoint(360, 640), 1);
        }

        Draw(canvas, figures[0], new SKPoint(230, 1090), 1.4f);
        Draw(canvas, figures[1], new SKPoint(490, 1090), 1.4f);
    }

    public void Dispose() => paint.Dispose();

    private void Draw(SKCanvas canvas, Raster picture, SKPoint place, float scale)
    {
        canvas.Save();
        canvas.Translate(place);
        canvas.Scale(scale * 50 / picture.PerUnit);
        canvas.DrawImage(picture.Image, -picture.Pivot.X, -picture.Pivot.Y, Brush.Smooth, paint);
        canvas.Restore();
    }
}
