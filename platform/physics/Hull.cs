using System.Numerics;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>A convex piece of a collider: the corners around it, and how far it reaches beyond them. Something round has two corners,
/// which are the same for a circle.</summary>
internal sealed class Hull(int corners)
{
    /// <summary>What is nearer than this touches.</summary>
    public const float Tiny = 1e-4f;

    /// <summary>What has moved less was only rounded.</summary>
    public const float Still = 1e-3f;

    public Vector2[] Corners { get; } = new Vector2[corners];

    public float Radius { get; private set; }

    public (Vector2 Min, Vector2 Max) Reach
    {
        get
        {
            (Vector2 min, Vector2 max) = (Corners[0], Corners[0]);
            foreach (Vector2 corner in Corners)
            {
                (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
            }

            return (min - new Vector2(Radius), max + new Vector2(Radius));
        }
    }

    /// <summary>Becomes the round shape that fills an area of a space.</summary>
    public void Round(Matrix3x2 space, Box area)
    {
        Vector2 shorter = Vector2.TransformNormal(new Vector2(area.Size.X / 2, 0), space);
        Vector2 longer = Vector2.TransformNormal(new Vector2(0, area.Size.Y / 2), space);
        if (shorter.LengthSquared() > longer.LengthSquared())
        {
            (shorter, longer) = (longer, shorter);
        }

        float radius = shorter.Length();
        Vector2 axis = longer * (1 - (radius / MathF.Max(longer.Length(), Tiny)));
        Vector2 center = Vector2.Transform(area.Center, space);
        Connect(center - axis, center + axis, radius);
    }

    /// <summary>Becomes a thick line between two points.</summary>
    public void Connect(Vector2 from, Vector2 to, float radius) => (Corners[0], Corners[1], Radius) = (from, to, radius);

    public bool Contains(Vector2 point) => IsNear(new Box(point, point)) && Gap([point], 0, out _) <= Tiny;

    /// <summary>Whether the difference to another piece was only rounded.</summary>
    public bool IsNear(Hull other)
    {
        if (Corners.Length != other.Corners.Length || MathF.Abs(Radius - other.Radius) > Still)
        {
            return false;
        }

        for (int i = 0; i < Corners.Length; i++)
        {
            if (Vector2.Distance(Corners[i], other.Corners[i]) > Still)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>How far it is to another piece; less than 0 if they overlap.</summary>
    /// <param name="other">The other one.</param>
    /// <param name="direction">The shortest way there.</param>
    public float Gap(Hull other, out Vector2 direction) => Gap(other.Corners, other.Radius, out direction);

    public float Gap(ReadOnlySpan<Vector2> others, float reach, out Vector2 direction)
    {
        (float gap, direction) = (float.NegativeInfinity, default);
        AlongEdges(Corners, others, ref gap, ref direction);
        AlongEdges(others, others, ref gap, ref direction);
        Vector2 nearest = new(float.MaxValue);
        foreach (Vector2 corner in Corners)
        {
            foreach (Vector2 other in others)
            {
                nearest = (other - corner).LengthSquared() < nearest.LengthSquared() ? other - corner : nearest;
            }
        }

        Along(nearest, others, ref gap, ref direction);
        return gap - Radius - reach;
    }

    /// <summary>The middle of where two pieces touch that lie in that direction from each other.</summary>
    public Vector2 Between(Hull other, Vector2 direction)
    {
        Vector2 side = new(-direction.Y, direction.X);
        (float from, float to, float edge) = Face(direction);
        (float otherTo, float otherFrom, float otherEdge) = other.Face(-direction);
        float middle = (MathF.Max(from, -otherFrom) + MathF.Min(to, -otherTo)) / 2;
        return (side * middle) + (direction * (edge - otherEdge) / 2);
    }

    /// <summary>How far something round comes along a line until it touches the piece, or nothing if it passes by.</summary>
    /// <param name="from">Where its middle begins.</param>
    /// <param name="direction">A step of length 1 on its way.</param>
    /// <param name="length">How far it goes.</param>
    /// <param name="size">Its radius.</param>
    /// <param name="normal">The way out of the surface that it touches.</param>
    public float? Meet(Vector2 from, Vector2 direction, float length, float size, out Vector2 normal)
    {
        float way = 0;
        normal = default;
        Vector2 end = from + (direction * MathF.Min(length, 1e6f));
        if (!IsNear(new Box(Vector2.Min(from, end), Vector2.Max(from, end)).Grow(size)))
        {
            return null;
        }

        float gap = Gap([from], size, out normal);
        while (gap > Tiny)
        {
            // the line that keeps both apart is as far as it can go unhindered
            float nearing = -Vector2.Dot(normal, direction);
            way += gap / nearing;
            if (nearing < 1e-4f || way > length)
            {
                return null;
            }

            gap = Gap([from + (direction * way)], size, out normal);
        }

        return way;
    }

    /// <summary>A quick answer for most of what is not there.</summary>
    private bool IsNear(Box box)
    {
        (Vector2 min, Vector2 max) = Reach;
        return box.Min.X - Tiny <= max.X && box.Min.Y - Tiny <= max.Y && box.Max.X + Tiny >= min.X && box.Max.Y + Tiny >= min.Y;
    }

    /// <summary>What it turns towards a direction: from where to where that reaches sideways, and how far out it lies.</summary>
    private (float From, float To, float Edge) Face(Vector2 direction)
    {
        float edge = Project(Corners, direction).Max;
        (float from, float to) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (Vector2 corner in Corners)
        {
            if (Vector2.Dot(corner, direction) > edge - 0.02f)
            {
                float at = (corner.Y * direction.X) - (corner.X * direction.Y);
                (from, to) = (MathF.Min(from, at), MathF.Max(to, at));
            }
        }

        return (from, to, edge + Radius);
    }

    private static (float Min, float Max) Project(ReadOnlySpan<Vector2> corners, Vector2 axis)
    {
        (float min, float max) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (Vector2 corner in corners)
        {
            float at = Vector2.Dot(corner, axis);
            (min, max) = (MathF.Min(min, at), MathF.Max(max, at));
        }

        return (min, max);
    }

    private void AlongEdges(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> others, ref float gap, ref Vector2 direction)
    {
        Vector2 last = corners[^1];
        foreach (Vector2 corner in corners)
        {
            Along(new Vector2(corner.Y - last.Y, last.X - corner.X), others, ref gap, ref direction);
            last = corner;
        }
    }

    /// <summary>Convex things are as far apart as they look from the side where the gap is widest: that is along an edge of one of
    /// them, or across their nearest corners.</summary>
    private void Along(Vector2 axis, ReadOnlySpan<Vector2> others, ref float gap, ref Vector2 direction)
    {
        float length = axis.Length();
        if (length < 1e-6f)
        {
            return;
        }

        axis /= length;
        (float min, float max) = Project(Corners, axis);
        (float otherMin, float otherMax) = Project(others, axis);
        if (otherMin - max > gap)
        {
            (gap, direction) = (otherMin - max, axis);
        }

        if (min - otherMax > gap)
        {
            (gap, direction) = (min - otherMax, -axis);
        }
    }
}
