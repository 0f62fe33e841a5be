using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using Vector2 = System.Numerics.Vector2;

namespace Platform.Physics;

/// <summary>A collider as the solver knows it: a part of somebody. It is made anew when its shape or friction has changed.</summary>
internal sealed class Limb(Collider collider)
{
    /// <summary>The solver keeps flat sides twice as far apart.</summary>
    private const float Inset = 0.0075f;

    private const float Thinnest = 0.01f;

    private readonly List<Fixture> fixtures = [];
    private Hull[] shape = [];
    private Hull[] next = [];
    private float friction;

    /// <summary>Whose part it is.</summary>
    public Twin? Twin { get; private set; }

    /// <summary>What it is a part of as long as it has no body: a piece of scenery of its own.</summary>
    public Twin? Scenery { get; set; }

    /// <summary>Becomes a part of somebody, in the shape that it has now.</summary>
    public void Join(Twin twin)
    {
        collider.Place(collider.Transform.Flat * twin.FromWorld, ref next);
        if (Twin == twin && friction == collider.Friction && IsSame(shape, next))
        {
            return;
        }

        Leave();
        (Twin, shape, next, friction) = (twin, next, shape, collider.Friction);
        twin.IsReshaped = true;
        Vector2? end = null;
        foreach (Hull hull in shape)
        {
            if (hull.Corners.Length > 2 && TryAddPolygon(hull.Corners))
            {
                continue;
            }

            // what is squashed flat is still as thick as a sheet of paper
            Vector2 a = hull.Corners[0];
            Vector2 b = hull.Corners.MaxBy(corner => Vector2.Distance(corner, a));
            float radius = MathF.Max(hull.Radius, Thinnest);
            if (a != end)
            {
                Add(new CircleShape(radius, 1) { Position = Twin.ToPoint(a) });
            }

            Vector2 side = Vector2.Normalize(new Vector2(a.Y - b.Y, b.X - a.X)) * radius;
            if (Vector2.Distance(a, b) > Thinnest && TryAddPolygon([a - side, b - side, b + side, a + side]))
            {
                Add(new CircleShape(radius, 1) { Position = Twin.ToPoint(b) });
            }

            end = b;
        }
    }

    public void Leave()
    {
        if (Twin is { } twin)
        {
            if (twin.Solid.World is not null)
            {
                twin.Wake();
                twin.IsReshaped = true;
                fixtures.ForEach(twin.Solid.Remove);
            }

            fixtures.Clear();
            Twin = null;
        }
    }

    private static bool IsSame(Hull[] a, Hull[] b)
    {
        if (a.Length != b.Length)
        {
            return false;
        }

        for (int i = 0; i < a.Length; i++)
        {
            if (!a[i].IsNear(b[i]))
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Adds it with all its sides moved inwards, unless it is too thin.</summary>
    private bool TryAddPolygon(ReadOnlySpan<Vector2> corners)
    {
        (float area, float around) = (0, 0);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 next = corners[(i + 1) % corners.Length];
            area += ((corners[i].X * next.Y) - (corners[i].Y * next.X)) / 2;
            around += Vector2.Distance(corners[i], next);
        }

        if (MathF.Abs(area) <= Thinnest / 3 * around)
        {
            return false;
        }

        float inset = MathF.CopySign(MathF.Min(Inset, MathF.Abs(area) / around), area);
        Vertices inner = [];
        for (int i = 0; i < corners.Length; i++)
        {
            Vector2 before = Vector2.Normalize(corners[i] - corners[(i + corners.Length - 1) % corners.Length]);
            Vector2 after = Vector2.Normalize(corners[(i + 1) % corners.Length] - corners[i]);
            Vector2 inwards = new Vector2(-before.Y - after.Y, before.X + after.X) / MathF.Max(0.1f, 1 + Vector2.Dot(before, after));
            inner.Add(Twin.ToPoint(corners[i] + (inwards * inset)));
        }

        Add(new PolygonShape(inner, 1));
        return true;
    }

    private void Add(Shape part)
    {
        Fixture fixture = Twin!.Solid.CreateFixture(part);
        (fixture.Friction, fixture.Tag) = (MathF.Max(friction, 0), collider);
        fixtures.Add(fixture);
    }
}
