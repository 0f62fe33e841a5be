/*
 * Fits a sprite, or a plain square if there is none, into the rectangle of its transform. Place
 * gives the matrix from picture to rectangle, which Reach, AddMesh and DrawWhole use. DrawPlain
 * first clips to the seen share when FillAmount is below 1, then DrawWhole picks the way to draw.
 */
using System.Numerics;
using Platform.Draw;
using SkiaSharp;

namespace Platform.UI;

/// <summary>A picture on a canvas, or a plain surface. It fills its rectangle; without one it has half its pixels.</summary>
public sealed class Image : Graphic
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

    protected internal override Box Reach => (Sprite?.Frame ?? SpriteRenderer.Square).In(Place(Transform.Area.Box) * Transform.Flat);

    private protected override void DrawPlain(Brush brush)
    {
        if (FillAmount < 1)
        {
            brush.Note((FillAmount, FillOrigin));
            brush.Canvas.Save();
            // Clip works in the coordinates of the rectangle, so the canvas must be moved there
            // first. Restore then lifts the clip, or it would cut what is drawn later.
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

    private protected override Sprite? AddMesh(List<Vertex> mesh)
    {
        Box drawn = Sprite?.Bounds ?? SpriteRenderer.Square;
        AddQuad(mesh, drawn.In(Place(Transform.Area.Box)), drawn, Color);
        return Sprite;
    }

    private void DrawWhole(Brush brush)
    {
        Box box = Transform.Area.Box;
        Color color = Color * Tint;
        Matrix3x2 place = Place(box) * Transform.Flat;
        if (!IsPlain)
        {
            brush.Draw(Sprite, place, color, this);
        }
        else if (Sprite is null)
        {
            brush.DrawSquare(place, color);
        }
        else if (Sprite.Borders is { } borders && !Transform.Area.IsNatural)
        {
            // Borders are drawn from the rectangle itself and not from the stretched matrix, so
            // PreserveAspect does not act here.
            brush.Draw(Sprite, borders, box, Transform.Flat, color);
        }
        else
        {
            brush.Draw(Sprite, place, color);
        }
    }

    /// <summary>From the picture, or a square, to the rectangle that it fills.</summary>
    private Matrix3x2 Place(Box box)
    {
        if (Sprite is not null && Transform.Area.IsNatural)
        {
            return Matrix3x2.CreateScale(Canvas.PixelsPerUnit);
        }

        Box drawn = Sprite?.Bounds ?? SpriteRenderer.Square;
        Vector2 stretch = box.Size / drawn.Size;
        stretch = PreserveAspect ? new Vector2(MathF.Min(stretch.X, stretch.Y)) : stretch;
        // Scaling comes first, then the shift that brings both centres together. A picture from 0
        // to 2 across in a rectangle from -100 to 100 is stretched by 100 and shifted by 0 - 1 *
        // 100, so its edges land on -100 and 100.
        return Matrix3x2.CreateScale(stretch) * Matrix3x2.CreateTranslation(box.Center - (drawn.Center * stretch));
    }

    private void Clip(SKCanvas canvas, Box box)
    {
        // With y upwards, Bottom starts at Min.Y. At 0.25 a rectangle 200 wide has a seen.X of 50,
        // so Right shows its last 50.
        Vector2 seen = box.Size * Math.Max(FillAmount, 0);
        switch (FillOrigin)
        {
            case FillOrigin.Left: canvas.ClipRect(new SKRect(box.Min.X, box.Min.Y, box.Min.X + seen.X, box.Max.Y)); break;
            case FillOrigin.Right: canvas.ClipRect(new SKRect(box.Max.X - seen.X, box.Min.Y, box.Max.X, box.Max.Y)); break;
            case FillOrigin.Bottom: canvas.ClipRect(new SKRect(box.Min.X, box.Min.Y, box.Max.X, box.Min.Y + seen.Y)); break;
            case FillOrigin.Top: canvas.ClipRect(new SKRect(box.Min.X, box.Max.Y - seen.Y, box.Max.X, box.Max.Y)); break;
            default:
                // The diagonal is twice the way from the centre to a corner, so the round edge of
                // the slice stays outside the rectangle.
                float reach = box.Size.Length();
                using (SKPathBuilder slice = new())
                {
                    slice.MoveTo(box.Center.X, box.Center.Y);
                    // With y upwards, 90 degrees is the top and a negative sweep runs clockwise:
                    // 0.25 gives -90, the quarter from the top to the right. Without a forced move
                    // a line joins the centre to the arc, which makes a slice.
                    slice.ArcTo(new SKRect(box.Center.X - reach, box.Center.Y - reach, box.Center.X + reach, box.Center.Y + reach),
                        90, -360 * FillAmount, forceMoveTo: false);
                    using SKPath path = slice.Detach();
                    canvas.ClipPath(path, antialias: true);
                }

                break;
        }
    }
}
