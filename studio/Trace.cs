using System.Numerics;
using Platform.Input;
using Platform.Scene;
using SkiaSharp;

namespace Studio;

/// <summary>The way of one thing during a play-through, in numbers and as a line.</summary>
internal sealed class Trace(string name)
{
    private const int FramesPerLine = World.FramesPerSecond / 4;

    private static readonly SKPaint Ink = new() { Color = new SKColor(0x00, 0x40, 0xFF), IsAntialias = true, StrokeWidth = 2 };

    /// <summary>Where it is seen in each frame; none while it is hidden.</summary>
    private readonly List<Vector2?> way = [];

    /// <summary>Its place and its speed in units a second, four times a second.</summary>
    public IEnumerable<string> Lines => way.TrueForAll(place => place is null)
        ? [$"  {name} is never there"]
        : Enumerable.Range(1, way.Count / FramesPerLine).Select(line => Describe((line * FramesPerLine) - 1));

    public void Follow(World world) => way.Add(Aim.Find(world, name)?.Transform.Flat.Translation);

    /// <summary>Draws the way so far, with a dot for each of the lines.</summary>
    public void Draw(SKCanvas canvas, Matrix3x2 toPicture)
    {
        for (int frame = 1; frame < way.Count; frame++)
        {
            if ((way[frame - 1], way[frame]) is ({ } before, { } now))
            {
                (Vector2 from, Vector2 to) = (Vector2.Transform(before, toPicture), Vector2.Transform(now, toPicture));
                canvas.DrawLine(from.X, from.Y, to.X, to.Y, Ink);
                canvas.DrawCircle(to.X, to.Y, (frame + 1) % FramesPerLine == 0 ? 2.5f : 1, Ink);
            }
        }
    }

    private string Describe(int frame)
    {
        string time = $"  {(frame + 1f) / World.FramesPerSecond,6:0.00} s  {name}";
        if (way[frame] is not { } place)
        {
            return $"{time} is hidden";
        }

        Vector2 speed = (place - (way[frame - 1] ?? place)) * World.FramesPerSecond;
        return $"{time} at {place.X,6:0.00} {place.Y,6:0.00}  speed {speed.X,6:0.00} {speed.Y,6:0.00}";
    }
}
