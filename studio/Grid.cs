/*
 * Lays labelled lines over a picture of a stage, then dots and names for its things. Every
 * position goes through PlaceOf, from world units to pixels of the canvas, so lines and dots agree
 * with each other under any part and zoom. The distance of the lines follows from the size of a
 * unit on the canvas.
 */
using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>Prints coordinates and names over a scene, so that things can be placed by numbers.</summary>
internal static class Grid
{
    public static void Draw(Stage stage, SKCanvas canvas, SKRect part, float zoom)
    {
        using SKPaint line = new() { Color = SKColors.Black.WithAlpha(70), IsAntialias = true };
        using SKPaint ink = new() { Color = SKColors.Black, IsAntialias = true };
        using SKPaint paper = new() { Color = SKColors.White.WithAlpha(200) };
        using SKFont font = new(SKTypeface.Default, 12);
        void Write(string text, Vector2 place)
        {
            canvas.DrawRect(place.X, place.Y - 11, font.MeasureText(text) + 4, 14, paper);
            canvas.DrawText(text, place.X + 2, place.Y, SKTextAlign.Left, font, ink);
        }

        // The canvas shows only the given part of the stage, so its corner is taken off before the
        // zoom is applied.
        Vector2 PlaceOf(Vector2 point) => (stage.PixelOf(point) - new Vector2(part.Left, part.Top)) * zoom;

        float unit = Vector2.Distance(PlaceOf(Vector2.Zero), PlaceOf(Vector2.UnitX));
        // Keeps the labels apart: at 50 pixels a unit the step is 2, a line every 100 pixels.
        float step = unit switch { < 10 => 10, < 25 => 5, < 100 => 2, < 200 => 1, _ => 0.5f };
        Vector3 corner = stage.World.Camera.ScreenToWorld(Vector2.Zero);
        Vector3 opposite = stage.World.Camera.ScreenToWorld(stage.World.ScreenSize);
        // Yields multiples of the step, whichever end is larger. From -3.2 to 3.2 by 2 it gives
        // -2, 0, 2 and 4; the last may lie just past the end.
        IEnumerable<float> Between(float a, float b) =>
            Enumerable.Range((int)MathF.Ceiling(MathF.Min(a, b) / step), (int)(MathF.Abs(b - a) / step) + 1).Select(i => i * step);

        foreach (float y in Between(corner.Y, opposite.Y))
        {
            float row = PlaceOf(new Vector2(0, y)).Y;
            canvas.DrawLine(0, row, part.Width * zoom, row, line);
            Write($"{y}", new Vector2(0, row));
        }

        foreach (float x in Between(corner.X, opposite.X))
        {
            float column = PlaceOf(new Vector2(x, 0)).X;
            canvas.DrawLine(column, 0, column, part.Height * zoom, line);
            Write($"{x}", new Vector2(column, 12));
        }

        List<Vector2> written = [];
        foreach (SceneObject thing in stage.Scene.Children.SelectMany(child => child.Children.Prepend(child)))
        {
            bool isPart = thing.Name == "Puppet" || thing.Get<Renderer>()?.Figure is not null;
            // A thing without any renderer passes too, since null is not Bg; so empty holders and
            // markers get a name.
            if (thing.ActiveInScene && !isPart && thing.GetBelow<Renderer>()?.Layer != SortingLayer.Bg)
            {
                Vector3 point = thing.Transform.Position;
                Vector2 place = PlaceOf(new Vector2(point.X, point.Y));
                canvas.DrawCircle(place.X, place.Y, 3, ink);
                place += new Vector2(4, 4);
                // Moves only the name, never the dot. Two names at height 100 end at 100 and 114,
                // as a gap of 14 is enough.
                while (written.Exists(other => Math.Abs(other.X - place.X) < 60 && Math.Abs(other.Y - place.Y) < 14))
                {
                    place.Y += 14;
                }

                written.Add(place);
                Write(thing.Name, place);
            }
        }
    }
}
