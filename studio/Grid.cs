using System.Numerics;
using Platform.Draw;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>Prints coordinates and names over a scene, so that things can be placed by numbers.</summary>
internal static class Grid
{
    public static void Draw(World world, SceneObject scene, SKCanvas canvas)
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

        Vector2 PlaceOf(Vector3 point)
        {
            Vector2 pixel = world.Camera.WorldToScreen(point);
            return pixel with { Y = world.ScreenSize.Y - pixel.Y };
        }

        for (int i = -12; i <= 12; i += 2)
        {
            Vector2 place = PlaceOf(new Vector3(i, i, 0));
            canvas.DrawLine(0, place.Y, world.ScreenSize.X, place.Y, line);
            canvas.DrawLine(place.X, 0, place.X, world.ScreenSize.Y, line);
            Write($"{i}", new Vector2(0, place.Y));
            Write($"{i}", new Vector2(place.X, 12));
        }

        foreach (SceneObject thing in scene.Children.SelectMany(child => child.Children.Prepend(child)))
        {
            bool isPart = thing.Name == "Puppet" || thing.Get<Renderer>()?.Figure is not null;
            if (thing.ActiveInScene && !isPart && thing.GetBelow<Renderer>()?.Layer != SortingLayer.Bg)
            {
                Vector2 place = PlaceOf(thing.Transform.Position);
                canvas.DrawCircle(place.X, place.Y, 3, ink);
                Write(thing.Name, place + new Vector2(4, 4));
            }
        }
    }
}
