using System.Numerics;
using Platform.Draw;
using SkiaSharp;

namespace Platform.UI;

/// <summary>A picture on a canvas, or a plain surface. It fills its rectangle; without one it has half its pixels.</summary>
public sealed class Image : Renderer
{
    public Sprite? Sprite;
    public Color Color = Color.White;

    /// <summary>Whether it keeps its proportions in a rectangle of others.</summary>
    public bool PreserveAspect;

    /// <summary>The share of the picture that is seen.</summary>
    public float FillAmount = 1;
    public FillOrigin FillOrigin;

    /// <summary>The place the picture takes by itself.</summary>
    internal Box OwnBox => Sprite is null
        ? default
        : new Box(Sprite.Bounds.Min * Canvas.PixelsPerUnit, Sprite.Bounds.Max * Canvas.PixelsPerUnit);

    protected internal override (Sprite? Sprite, float Size) Preview => (Sprite, Brush.SizeOf(Transform.Flat) * Canvas.PixelsPerUnit);

    protected internal override void Draw(Brush brush)
    {
        if (FillAmount < 1)
        {
            brush.Canvas.Save();
            brush.MoveTo(Transform.Flat);
            Clip(brush.Canvas, Transform.Area.Box);
            DrawWhole(brush);
            brush.Canvas.Restore();
        }
        else
        {
            DrawWhole(brush);
        }
    }

    private static Box Inside(Box box, Vector2 shape)
    {
        Vector2 half = shape * MathF.Min(box.Size.X / shape.X, box.Size.Y / shape.Y) / 2;
        return new Box(box.Center - half, box.Center + half);
    }

    private void DrawWhole(Brush brush)
    {
        Box box = Transform.Area.Box;
        Color color = Color * Tint;
        if (Sprite is null)
        {
            brush.DrawSquare(Matrix3x2.CreateScale(box.Size) * Matrix3x2.CreateTranslation(box.Center) * Transform.Flat, color);
        }
        else if (Transform.Area.IsNatural)
        {
            brush.Draw(Sprite, Matrix3x2.CreateScale(Canvas.PixelsPerUnit) * Transform.Flat, color);
        }
        else
        {
            brush.Draw(Sprite, PreserveAspect ? Inside(box, Sprite.Bounds.Size) : box, Transform.Flat, color);
        }
    }

    private void Clip(SKCanvas canvas, Box box)
    {
        Vector2 seen = box.Size * Math.Max(FillAmount, 0);
        switch (FillOrigin)
        {
            case FillOrigin.Left: canvas.ClipRect(new SKRect(box.Min.X, box.Min.Y, box.Min.X + seen.X, box.Max.Y)); break;
            case FillOrigin.Right: canvas.ClipRect(new SKRect(box.Max.X - seen.X, box.Min.Y, box.Max.X, box.Max.Y)); break;
            case FillOrigin.Bottom: canvas.ClipRect(new SKRect(box.Min.X, box.Min.Y, box.Max.X, box.Min.Y + seen.Y)); break;
            case FillOrigin.Top: canvas.ClipRect(new SKRect(box.Min.X, box.Max.Y - seen.Y, box.Max.X, box.Max.Y)); break;
            default:
                float reach = box.Size.Length();
                using (SKPathBuilder slice = new())
                {
                    slice.MoveTo(box.Center.X, box.Center.Y);
                    slice.ArcTo(new SKRect(box.Center.X - reach, box.Center.Y - reach, box.Center.X + reach, box.Center.Y + reach),
                        90, -360 * FillAmount, forceMoveTo: false);
                    using SKPath path = slice.Detach();
                    canvas.ClipPath(path, antialias: true);
                }

                break;
        }
    }
}
