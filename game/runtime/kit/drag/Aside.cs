namespace Tamsel;

/// <summary>Where a thing goes that no place has taken.</summary>
public static class Aside
{
    private const int Rings = 16;

    /// <summary>Degrees from the way to the middle of the screen, so that it never leaves the screen.</summary>
    private static readonly float[] Turns = [0, 30, -30, 60, -60];

    /// <summary>The least way after which it hides none of the others: the middle of one of their colliders can be seen.</summary>
    public static Vector3 Way(IEnumerable<Collider> own, IEnumerable<IEnumerable<Collider>> others)
    {
        List<Collider> cover = [.. own];
        List<List<Vector3>> below = [.. others.Select(other => other.Select(zone => zone.Bounds.Center).ToList())];
        (Vector3 center, Vector3 half) = (cover[0].Bounds.Center, cover[0].Bounds.Extents);
        Vector2 step = -center.AsVector2().Direction() * half.X / 2;
        return Enumerable.Range(0, Rings)
            .SelectMany(_ => Turns, (ring, turn) => Vector2.Transform(step * ring, Matrix3x2.CreateRotation(float.DegreesToRadians(turn))).AsVector3())
            .FirstOrDefault(way => !below.Exists(middles => middles.TrueForAll(middle => cover.Exists(zone => zone.Contains(middle - way)))));
    }
}
