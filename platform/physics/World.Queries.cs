using System.Numerics;
using Platform.Draw;
using Platform.Physics;

namespace Platform.Scene;

/// <content>What touches what at this very moment. Whoever asks may name the physics layers that count; without any, all do.
/// Lists of answers are good until the next frame.</content>
public sealed partial class World
{
    private readonly Answers<Collider> colliders = new();
    private readonly Answers<RayHit> hits = new();

    internal Simulation Simulation { get; } = new();

    /// <summary>All colliders that contain a point; depth does not count.</summary>
    public ReadOnlySpan<Collider> CollidersAt(Vector3 point, params ReadOnlySpan<string> layers)
    {
        FindUnknownLayers(layers);
        colliders.Begin();
        foreach (Collider collider in Simulation.Colliders)
        {
            if (collider.IsAmong(layers) && collider.Contains(point))
            {
                colliders.Add(collider);
            }
        }

        return colliders.All;
    }

    /// <summary>The one of them that the player sees in front.</summary>
    public Collider? FrontColliderAt(Vector3 point, params ReadOnlySpan<string> layers) =>
        CollidersFromFront(point, layers) is [Collider front, ..] ? front : null;

    /// <summary>All of them as the player sees them, the front one first. Those that are not seen come last.</summary>
    public ReadOnlySpan<Collider> CollidersFromFront(Vector3 point, params ReadOnlySpan<string> layers)
    {
        CollidersAt(point, layers);
        Span<Collider> found = colliders.All;
        found.Reverse();
        List<Renderer> pictures = found.Length > 1 ? FindAll<Renderer>() : [];
        Painter.Sort(pictures);
        int known = 0;
        for (int i = pictures.Count - 1; i >= 0 && known < found.Length; i--)
        {
            int place = FindAbove(pictures[i].Object, found);
            if (place >= known)
            {
                Collider next = found[place];
                found[known..place].CopyTo(found[(known + 1)..]);
                found[known++] = next;
            }
        }

        return found;
    }

    /// <summary>The first thing that a ray meets. One that begins inside a collider meets it at once, so a ray without a direction
    /// tells what contains the point.</summary>
    public RayHit? Ray(Vector3 from, Vector2 direction, float length, params ReadOnlySpan<string> layers) =>
        CircleRay(from, direction, length, 0, layers);

    /// <summary>The first thing that a circle meets on its way.</summary>
    public RayHit? CircleRay(Vector3 from, Vector2 direction, float length, float radius, params ReadOnlySpan<string> layers)
    {
        ReadOnlySpan<RayHit> all = Meet(from, direction, length, radius, layers);
        return all.IsEmpty ? null : all[0];
    }

    /// <summary>Everything that a circle meets on its way, the nearest first.</summary>
    public ReadOnlySpan<RayHit> CircleRayAll(Vector3 from, Vector2 direction, float length, float radius, params ReadOnlySpan<string> layers) =>
        Meet(from, direction, length, radius, layers);

    /// <summary>Everything that a ray meets, the nearest first.</summary>
    public ReadOnlySpan<RayHit> RayAll(Vector3 from, Vector2 direction, float length, params ReadOnlySpan<string> layers) =>
        Meet(from, direction, length, 0, layers);

    /// <summary>The same for a ray through the depth of the scene. It meets the upright boxes around the colliders.</summary>
    public ReadOnlySpan<RayHit> DeepRayAll(Vector3 from, Vector3 direction, float length, params ReadOnlySpan<string> layers)
    {
        direction = Vector3.Normalize(direction);
        FindUnknownLayers(layers);
        hits.Begin();
        foreach (Collider collider in Simulation.Colliders)
        {
            if (collider.IsAmong(layers) && collider.Bounds.Meet(from, direction, length) is { } distance)
            {
                hits.Add(new RayHit(collider, from + (direction * distance), default, distance));
            }
        }

        return Sorted();
    }

    /// <summary>Which of some colliders belongs to a thing, or else to the nearest of its parents; below 0 none.</summary>
    private static int FindAbove(SceneObject? thing, ReadOnlySpan<Collider> colliders)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            for (int i = 0; i < colliders.Length; i++)
            {
                if (colliders[i].Object == thing)
                {
                    return i;
                }
            }
        }

        return -1;
    }

    private ReadOnlySpan<RayHit> Meet(Vector3 from, Vector2 direction, float length, float radius, scoped ReadOnlySpan<string> layers)
    {
        direction = direction == default ? default : Vector2.Normalize(direction);
        FindUnknownLayers(layers);
        hits.Begin();
        foreach (Collider collider in Simulation.Colliders)
        {
            if (collider.IsAmong(layers) && collider.Meet(new Vector2(from.X, from.Y), direction, length, radius) is { } hit)
            {
                hits.Add(hit);
            }
        }

        return Sorted();
    }

    private ReadOnlySpan<RayHit> Sorted()
    {
        hits.All.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits.All;
    }
}
