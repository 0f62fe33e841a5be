using System.Numerics;

namespace Platform.Draw;

/// <summary>Lets a place of one screen fill a level that is larger: it is kept before the camera, or repeated along one axis.
/// Only the picture moves, so nothing that is touched belongs below it.</summary>
public sealed class Backdrop : Group
{
    /// <summary>Without an axis it is always seen as at rest, wherever the camera goes and however far it zooms.</summary>
    public Axis Repeat;

    /// <summary>The units from one copy to the next; one screen if nothing is said.</summary>
    public float? Length;

    /// <summary>Whether every second copy is mirrored, so that any picture meets itself at its edges.</summary>
    public bool Mirror = true;

    /// <summary>The share of the camera's way that the copies go along: at 0 they stand in the world, near 1 they are far away.</summary>
    public float Distance;

    /// <summary>A little less than the screen: the very edge of a picture is half clear, and would show as a hairline.</summary>
    private static readonly Vector2 Screen = new(14.3f, 25.5f);

    private readonly List<Matrix3x2> copies = [];

    public Backdrop() => Layer = SortingLayer.Bg;

    public enum Axis
    {
        None,
        Horizontal,
        Vertical,
    }

    protected internal override string? Mistake => Length < 1 ? "a backdrop repeats after 1 unit at least" : null;

    private (Vector2 Axis, float Length) Step =>
        Repeat == Axis.Horizontal ? (Vector2.UnitX, Length ?? Screen.X) : (Vector2.UnitY, Length ?? Screen.Y);

    /// <summary>Keeps a mirrored copy from reaching into its neighbours, where a glow or a cloud would be seen twice.</summary>
    internal void Cut(Brush brush)
    {
        if (Repeat != Axis.None && Mirror)
        {
            (Vector2 axis, float length) = Step;
            Vector2 half = (axis * ((length / 2) + 0.005f)) + ((Vector2.One - axis) * 1000);
            brush.MoveTo(Transform.Flat);
            brush.Canvas.ClipRect(Brush.ToSkia(new Box(-half, half)));
        }
    }

    /// <summary>Says for each copy that the camera sees how the world is moved to draw it.</summary>
    internal List<Matrix3x2> FindCopies()
    {
        copies.Clear();
        Camera camera = World.Camera;
        if (Repeat == Axis.None)
        {
            copies.Add(Matrix3x2.CreateScale(camera.Size / Camera.UsualSize) * camera.Transform.Flat);
            return copies;
        }

        if (!Matrix3x2.Invert(Transform.Flat, out Matrix3x2 inside) || !Matrix3x2.Invert(camera.ToCanvas, out Matrix3x2 toWorld))
        {
            return copies;
        }

        (Vector2 axis, float length) = Step;
        Box seen = new Box(Vector2.Zero, World.ScreenSize).In(toWorld * inside);
        float shift = Vector2.Dot(seen.Center, axis) * Distance;
        int CopyAt(Vector2 point) => (int)MathF.Round((Vector2.Dot(point, axis) - shift) / length);

        for (int i = CopyAt(seen.Min); i <= CopyAt(seen.Max); i++)
        {
            Vector2 scale = Mirror && i % 2 != 0 ? Vector2.One - (2 * axis) : Vector2.One;
            copies.Add(inside * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(axis * ((i * length) + shift)) * Transform.Flat);
        }

        return copies;
    }
}
