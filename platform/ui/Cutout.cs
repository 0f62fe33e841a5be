using Platform.Draw;
using SkiaSharp;

namespace Platform.UI;

/// <summary>A hole in the canvas: what lies below such an object is seen, and touched, only inside its rectangle.</summary>
public class Cutout : Group
{
    protected internal override void Draw(Brush brush)
    {
        Box box = Transform.Area.Box;
        brush.Note(box);
        brush.Canvas.Save();
        brush.MoveTo(Transform.Flat);
        brush.Canvas.ClipRect(new SKRect(box.Min.X, box.Min.Y, box.Max.X, box.Max.Y), antialias: true);
    }

    protected internal override void EndDraw(Brush brush) => brush.Canvas.Restore();
}
