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

        Vector2 PlaceOf(Vector2 point) => (stage.PixelOf(point) - new Vector2(part.Left, part.Top)) * zoom;

        float step = zoom < 2 ? 2 : zoom < 4 ? 1 : 0.5f;
        for (float i = -12; i <= 12; i += step)
        {
            Vector2 place = PlaceOf(new Vector2(i));
            canvas.DrawLine(0, place.Y, part.Width * zoom, place.Y, line);
            canvas.DrawLine(place.X, 0, place.X, part.Height * zoom, line);
            Write($"{i}", new Vector2(0, place.Y));
            Write($"{i}", new Vector2(place.X, 12));
        }

        List<Vector2> written = [];
        foreach (SceneObject thing in stage.Scene.Children.SelectMany(child => child.Children.Prepend(child)))
        {
            bool isPart = thing.Name == "Puppet" || thing.Get<Renderer>()?.Figure is not null;
            if (thing.ActiveInScene && !isPart && thing.GetBelow<Renderer>()?.Layer != SortingLayer.Bg)
            {
                Vector3 point = thing.Transform.Position;
                Vector2 place = PlaceOf(new Vector2(point.X, point.Y));
                canvas.DrawCircle(place.X, place.Y, 3, ink);
                place += new Vector2(4, 4);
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
