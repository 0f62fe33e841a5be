/*
 * Outlines the hulls of the enabled colliders on a canvas that shows a part of the stage, enlarged
 * by the zoom. Draw brings the corners to canvas points, and ShapeOf makes them a path, which is
 * filled faintly and then outlined.
 */
using System.Numerics;
using Platform.Physics;
using SkiaSharp;

namespace Studio;

/// <summary>Draws over a scene what can be touched and hit: triggers orange, bodies blue, and other solid things red.</summary>
internal static class Colliders
{
    public static void Draw(Stage stage, SKCanvas canvas, SKRect part, float zoom)
    {
        // With part.Left at 100 and a zoom of 2, pixel 130 lands at 60.
        SKPoint PlaceOf(Vector2 point)
        {
            Vector2 pixel = stage.PixelOf(point);
            return new SKPoint((pixel.X - part.Left) * zoom, (pixel.Y - part.Top) * zoom);
        }

        // How long one unit of the scene is on the canvas, since a radius cannot go through
        // PlaceOf.
        float unit = SKPoint.Distance(PlaceOf(Vector2.Zero), PlaceOf(Vector2.UnitX));
        foreach (Collider collider in stage.Scene.GetAllBelow<Collider>().Where(collider => collider.Enabled))
        {
            // A trigger is orange even when it belongs to a body.
            SKColor color = collider.Trigger ? SKColors.DarkOrange : Body.Of(collider.Object) is null ? SKColors.Red : SKColors.Blue;
            using SKPaint fill = new() { Color = color.WithAlpha(30) };
            using SKPaint line = new() { Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 2 };
            foreach (Hull hull in collider.Hulls)
            {
                using SKPath shape = ShapeOf(Array.ConvertAll(hull.Corners, PlaceOf), hull.Radius * unit);
                canvas.DrawPath(shape, fill);
                canvas.DrawPath(shape, line);
            }
        }
    }

    /// <summary>A polygon, or the round shape around two corners.</summary>
    private static SKPath ShapeOf(SKPoint[] corners, float radius)
    {
        using SKPathBuilder builder = new();
        // With any other number of corners the radius is not used.
        if (corners is not [SKPoint from, SKPoint to])
        {
            builder.AddPoly(corners);
            return builder.Detach();
        }

        // Laid along the x axis first: corners 10 apart with radius 3 reach from -3 to 13.
        builder.AddRoundRect(new SKRect(-radius, -radius, SKPoint.Distance(from, to) + radius, radius), radius, radius);
        SKPath shape = builder.Detach();
        // Turned before it is moved, so that the first corner stays the pivot and ends up at from.
        shape.Transform(SKMatrix.CreateRotation(MathF.Atan2(to.Y - from.Y, to.X - from.X)).PostConcat(SKMatrix.CreateTranslation(from.X, from.Y)));
        return shape;
    }
}
