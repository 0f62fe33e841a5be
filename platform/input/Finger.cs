using System.Numerics;
using Platform.Scene;

namespace Platform.Input;

/// <summary>A finger of a scripted player. It comes down at once, and then follows its way at an even pace. What is told from where it came
/// down is a way over the screen, also when the view moves with the finger.</summary>
internal sealed class Finger
{
    /// <summary>It crosses the height of the screen in so many frames.</summary>
    private const float FramesAScreen = 128;

    private readonly World world;
    private readonly int number;
    private readonly Queue<(Spot Spot, Vector2? Place)> way;
    private Vector2 pixel;

    public Finger(World world, int number, Stroke stroke)
    {
        (this.world, this.number) = (world, number);
        pixel = Aim.At(world, stroke.Start) ?? default;
        Vector3 start = world.Camera.ScreenToWorld(pixel);
        way = new(stroke.Way.Select(spot => (spot, spot.IsFromStart ? world.Camera.WorldToScreen(start + new Vector3(spot.Offset, 0)) : (Vector2?)null)));
        world.Device.Press(number, pixel);
    }

    public void Release() => world.Device.Release(number, pixel);

    /// <summary>Goes on for a frame; tells whether there was anywhere to go. A thing that vanishes meanwhile is reached.</summary>
    public bool Move()
    {
        if (!way.TryPeek(out (Spot Spot, Vector2? Place) next))
        {
            return false;
        }

        Vector2 goal = next.Place ?? Aim.At(world, next.Spot) ?? pixel;
        if (!Aim.IsOnScreen(world, goal))
        {
            throw new FormatException("the finger would leave the screen");
        }

        float step = world.ScreenSize.Y / FramesAScreen;
        Vector2 rest = goal - pixel;
        if (rest.Length() <= step)
        {
            pixel = goal;
            way.Dequeue();
        }
        else
        {
            pixel += rest / rest.Length() * step;
        }

        world.Device.Move(number, pixel);
        return true;
    }
}
