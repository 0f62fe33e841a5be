using System.Numerics;
using Platform.Draw;
using SkiaSharp;

namespace Platform.UI;

/// <summary>A text with every letter in its place, counted from the upper left corner of its room.</summary>
/// <param name="pieces">The letters.</param>
/// <param name="scale">How large they are shown, to fit.</param>
/// <param name="edge">How wide an edge around them is.</param>
internal sealed class TextLayout(List<Lettering> pieces, float scale, float edge)
{
    /// <summary>The part of the label that is written on, with y upwards.</summary>
    public Box Ink { get; } = pieces.Aggregate(Box.Nowhere, (ink, piece) => ink | Scale(SKRect.Inflate(piece.Letters.Bounds, edge, edge), scale));

    /// <summary>The rectangle of each letter, and whether it has a colour of its own.</summary>
    public IEnumerable<(Box Place, bool HasColor)> Letters =>
        pieces.SelectMany(piece => piece.Boxes().Select(box => (Scale(box, scale), piece.Color is not null)));

    /// <param name="canvas">Its origin is the upper left corner of the room, and y goes downwards.</param>
    /// <param name="pen">It is set up anew.</param>
    /// <param name="color">The colour of all pieces that have none of their own.</param>
    /// <param name="edgeColor">The colour of the edge, if there is one.</param>
    public void Draw(SKCanvas canvas, SKPaint pen, Color color, Color edgeColor)
    {
        if (edgeColor.A > 0 && color.A is > 0 and < 1)
        {
            DrawPale(canvas, pen, color, edgeColor);
            return;
        }

        canvas.Scale(scale);
        if (edgeColor.A > 0)
        {
            (pen.Style, pen.StrokeWidth, pen.ColorF) = (SKPaintStyle.Stroke, 2 * edge, edgeColor.ToSkia());
            foreach (Lettering piece in pieces)
            {
                canvas.DrawText(piece.Letters, 0, 0, pen);
            }
        }

        pen.Style = SKPaintStyle.Fill;
        foreach (Lettering piece in pieces)
        {
            pen.ColorF = (piece.Color is { } own ? own with { A = color.A } : color).ToSkia();
            canvas.DrawText(piece.Letters, 0, 0, pen);
        }
    }

    /// <summary>The same as a picture, for shaders.</summary>
    public Sprite Print(Color color, Color edgeColor) => new DrawnSprite("a text", Vector2.Zero, () =>
    {
        const float Finer = Sprite.PixelsPerUnit / Canvas.PixelsPerUnit;
        using SKPictureRecorder recorder = new();
        using SKPaint pen = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        SKCanvas canvas = recorder.BeginRecording(Area(Finer));
        canvas.Scale(Finer);
        Draw(canvas, pen, color, edgeColor);
        return recorder.EndRecording();
    });

    /// <summary>Letters and edge fade together, or the edge would shine through the letters.</summary>
    private void DrawPale(SKCanvas canvas, SKPaint pen, Color color, Color edgeColor)
    {
        pen.ColorF = new SKColorF(0, 0, 0, color.A);
        canvas.SaveLayer(Area(1), pen);
        Draw(canvas, pen, color with { A = 1 }, edgeColor with { A = MathF.Min(1, edgeColor.A / color.A) });
        canvas.Restore();
    }

    /// <summary>What is written on, with y downwards.</summary>
    private SKRect Area(float size) => new(Ink.Min.X * size, -Ink.Max.Y * size, Ink.Max.X * size, -Ink.Min.Y * size);

    private static Box Scale(SKRect area, float scale) =>
        new(new Vector2(area.Left, -area.Bottom) * scale, new Vector2(area.Right, -area.Top) * scale);
}
