using System.Numerics;
using Platform.Scene;

namespace Platform.Draw;

/// <summary>Looks at the world from the front. A clip or code that enlarges its object makes it see more. Several cameras
/// draw one over the other, in the order of the hierarchy.</summary>
public sealed class Camera : SceneComponent
{
    public const float UsualSize = 12.8f;

    /// <summary>Half the height that it sees, in units.</summary>
    public float Size = UsualSize;

    /// <summary>The part of the screen that it fills: its left, top, width and height, from 0 to 1.</summary>
    public Vector4 View = new(0, 0, 1, 1);

    public Color Background = new(0.16f, 0.16f, 0.24f);

    /// <summary>The physics layers of what it shows; everything if nothing is said. A camera that shows none of them still
    /// tells what lies where.</summary>
    public List<string>? Layers;

    /// <summary>Whether a look is laid over the finished picture, and which: the past if nothing else is said.</summary>
    public bool HasEffect;
    public Shader? Effect;

    /// <summary>From the world to the canvas, whose first pixel is at the upper left.</summary>
    internal Matrix3x2 ToCanvas
    {
        get
        {
            Vector2 screen = World.ScreenSize;
            float unit = screen.Y * View.W / (2 * Size);
            Matrix3x2.Invert(Transform.Flat, out Matrix3x2 seen);
            return seen * new Matrix3x2(unit, 0, 0, -unit, screen.X * (View.X + (View.Z / 2)), screen.Y * (View.Y + (View.W / 2)));
        }
    }

    /// <summary>The point of the world under a pixel of the screen, which counts from the lower left corner.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel)
    {
        Matrix3x2.Invert(ToCanvas, out Matrix3x2 back);
        return new Vector3(Vector2.Transform(Flip(pixel), back), 0);
    }

    public Vector2 WorldToScreen(Vector3 point) => Flip(Vector2.Transform(new Vector2(point.X, point.Y), ToCanvas));

    /// <summary>Where a point is in the camera's view: from 0 0 at its lower left corner to 1 1 at the upper right one.</summary>
    public Vector2 WorldToViewport(Vector3 point) => (WorldToScreen(point) - Corner) / Extent;

    public Vector3 ViewportToWorld(Vector2 place) => ScreenToWorld(Corner + (place * Extent));

    private Vector2 Corner => new Vector2(View.X, 1 - View.Y - View.W) * World.ScreenSize;

    private Vector2 Extent => new Vector2(View.Z, View.W) * World.ScreenSize;

    internal bool Sees(SceneObject thing) => Layers is null || Layers.Contains(thing.PhysicsLayer);

    private Vector2 Flip(Vector2 pixel) => pixel with { Y = World.ScreenSize.Y - pixel.Y };
}
