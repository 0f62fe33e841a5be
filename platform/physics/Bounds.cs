using System.Numerics;

namespace Platform.Physics;

/// <summary>An upright box of the world, which may be flat. Its sides belong to it, and depth counts like width and height.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    /// <summary>Half the size.</summary>
    public Vector3 Extents => (Max - Min) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>Whether it belongs to something hidden or switched off: that has a place, but touches and contains nothing.</summary>
    public bool IsOff { get; init; }

    public static Bounds Around(Vector3 center, Vector3 extents) => new(center - extents, center + extents);

    public bool Contains(Vector3 point) => Overlaps(new Bounds(point, point));

    public bool Overlaps(Bounds other) =>
        !IsOff && !other.IsOff
        && Min.X <= other.Max.X && other.Min.X <= Max.X
        && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y
        && Min.Z <= other.Max.Z && other.Min.Z <= Max.Z;

    /// <summary>How far a ray comes until it meets the box, or nothing if it misses it.</summary>
    internal float? Meet(Vector3 from, Vector3 direction, float length)
    {
        (float enter, float leave) = (0, length);
        for (int axis = 0; axis < 3; axis++)
        {
            (float near, float far) = (Min[axis] - from[axis], Max[axis] - from[axis]);
            if (direction[axis] == 0)
            {
                leave = near <= 0 && far >= 0 ? leave : -1;
                continue;
            }

            (near, far) = (near / direction[axis], far / direction[axis]);
            (enter, leave) = (MathF.Max(enter, MathF.Min(near, far)), MathF.Min(leave, MathF.Max(near, far)));
        }

        return !IsOff && enter <= leave ? enter : null;
    }
}
