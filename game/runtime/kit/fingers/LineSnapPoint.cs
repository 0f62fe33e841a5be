namespace Tamsel;

/// <summary>A point that a <see cref="LineDrawer"/> can connect.</summary>
public class LineSnapPoint : SceneComponent
{
    /// <summary>The number by which the level's script knows this point.</summary>
    public int id;

    /// <summary>Whether the present line has reached it.</summary>
    public bool IsSnapped { get; set; }

    /// <summary>Whether lines can reach it at all.</summary>
    public bool IsActive { get; set; } = true;

    /// <summary>Marks it as reached and returns true if it is free and within the distance of the point.</summary>
    public virtual bool CheckSnap(Vector3 point, float distance)
    {
        if (!IsActive || IsSnapped || !IsNear(point, point, distance))
        {
            return false;
        }

        IsSnapped = true;
        return true;
    }

    /// <summary>Whether it lies within the distance of the line between two points; z is ignored.</summary>
    internal bool IsNear(Vector3 from, Vector3 to, float distance)
    {
        Vector2 way = Flat(to - from);
        Vector2 here = Flat(Transform.Position - from);
        float share = way == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(here, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(here, way * share) <= distance;
    }

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
}
