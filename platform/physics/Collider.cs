using System.Numerics;
using Platform.Draw;
using Platform.Scene;

namespace Platform.Physics;

/// <summary>What can be touched of an object. It is always where the object is seen at this moment, and as large as what is drawn
/// there unless the scene says otherwise.</summary>
public abstract class Collider : SceneComponent
{
    /// <summary>Feels what touches it, but stops nothing.</summary>
    public bool Trigger;

    /// <summary>Its middle in the object's own space. Without it, it lies on the middle of what is drawn.</summary>
    public Vector2? Offset;

    /// <summary>How rough it is. Between two things the root of their product counts, so everything slides on 0.</summary>
    public float Friction = 0.4f;

    private Limb? limb;
    private Box? below;
    private Hull[] hulls = [];

    /// <summary>The place and size that it has in the object's own space.</summary>
    public abstract Box Area { get; }

    /// <summary>The upright box around it.</summary>
    public Bounds Bounds
    {
        get
        {
            (Vector2 min, Vector2 max) = Reach;
            Matrix4x4 place = Transform.Matrix;
            Box tilted = place.M13 == 0 && place.M23 == 0 ? default : Area; // nearly all things face the player
            (Vector2 center, Vector2 half) = (tilted.Center, tilted.Size / 2);
            float z = place.M43 + (center.X * place.M13) + (center.Y * place.M23);
            float depth = MathF.Abs(half.X * place.M13) + MathF.Abs(half.Y * place.M23);
            return new Bounds(new Vector3(min, z - depth), new Vector3(max, z + depth)) { IsOff = !IsThere };
        }
    }

    /// <summary>Whether it is neither hidden nor switched off.</summary>
    internal bool IsThere => Enabled && Object.ActiveInScene;

    /// <summary>Its pieces, as they stand in the world.</summary>
    internal Hull[] Hulls
    {
        get
        {
            Place(Transform.Flat, ref hulls);
            return hulls;
        }
    }

    internal (Vector2 Min, Vector2 Max) Reach
    {
        get
        {
            if (Hulls.Length == 0)
            {
                Vector2 place = Vector2.Transform(Area.Center, Transform.Flat);
                return (place, place);
            }

            (Vector2 min, Vector2 max) = hulls[0].Reach;
            foreach (Hull hull in hulls)
            {
                (Vector2 from, Vector2 to) = hull.Reach;
                (min, max) = (Vector2.Min(min, from), Vector2.Max(max, to));
            }

            return (min, max);
        }
    }

    /// <summary>Whether the point lies in its very shape, and not only in the box around it. Depth does not count.</summary>
    public bool Contains(Vector3 point)
    {
        foreach (Hull hull in IsThere ? Hulls : [])
        {
            if (hull.Contains(new Vector2(point.X, point.Y)))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The body it belonged to in the last step.</summary>
    internal Body? Owner { get; set; }

    /// <summary>What the solver knows of it.</summary>
    internal Limb Limb => limb ??= new Limb(this);

    internal bool IsAmong(ReadOnlySpan<string> layers) => layers.IsEmpty || layers.Contains(Object.PhysicsLayer);

    /// <summary>Whether two solid things go through each other. One body that says so is enough.</summary>
    internal bool GoesThrough(Collider other) => !Trigger && !other.Trigger && (IsPassedBy(other.Owner) || other.IsPassedBy(Owner));

    /// <summary>Where something round first touches it on its way.</summary>
    internal RayHit? Meet(Vector2 from, Vector2 direction, float length, float radius)
    {
        RayHit? nearest = null;
        foreach (Hull hull in IsThere ? Hulls : [])
        {
            if (hull.Meet(from, direction, nearest?.Distance ?? length, radius, out Vector2 normal) is { } way)
            {
                Vector2 point = from + (direction * way) - (way > 0 ? normal * radius : default);
                nearest = new RayHit(this, new Vector3(point, 0), way > 0 ? normal : -direction, way);
            }
        }

        return nearest;
    }

    protected override void EnableStep() => World.Simulation.Colliders.Add(this);

    protected override void DisableStep() => World.Simulation.Remove(this);

    /// <summary>Brings the middle of points to where the scene wants it.</summary>
    protected Matrix3x2 ShiftOf(Box points) => Matrix3x2.CreateTranslation(Offset - points.Center ?? default);

    /// <summary>The area that the scene asks for. What it leaves out is taken from the picture; if the object has none of its own,
    /// from all pictures below it, and if there are none, it is a square of one unit.</summary>
    protected Box AreaOf(Vector2? size)
    {
        Box drawn = size is not null && Offset is not null ? default
            : Get<SpriteRenderer>() is { } picture ? BoundsOf(picture)
            : below ??= MeasureBelow(Object, Matrix4x4.Identity);
        drawn = drawn == Box.Nowhere ? SpriteRenderer.Square : drawn;
        Vector2 center = Offset ?? drawn.Center;
        Vector2 half = (size ?? drawn.Size) / 2;
        return new Box(center - half, center + half);
    }

    /// <summary>Puts its pieces into a space: here, something round that fills the area.</summary>
    internal virtual void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        hulls = hulls.Length > 0 ? hulls : [new Hull(2)];
        hulls[0].Round(space, Area);
    }

    /// <summary>A part of a body is also in the layer of that body.</summary>
    private bool IsPassedBy(Body? body) => body is { Passes.Count: > 0 }
        && (body.Passes.Contains(Object.PhysicsLayer) || (Owner is not null && body.Passes.Contains(Owner.Object.PhysicsLayer)));

    private static Box BoundsOf(SpriteRenderer picture) => picture.Sprite?.Bounds ?? SpriteRenderer.Square;

    /// <summary>Clips do not count, or it would depend on the moment of the first touch. Neither does a shadow.</summary>
    private static Box MeasureBelow(SceneObject thing, Matrix4x4 place)
    {
        Box drawn = Box.Nowhere;
        foreach (SceneObject part in thing.Children)
        {
            if (part.Active && part.Name != "Shadow")
            {
                Transform own = part.Transform;
                Matrix4x4 inside = Matrix4x4.CreateScale(own.LocalScale) * Matrix4x4.CreateFromQuaternion(own.LocalRotation)
                    * Matrix4x4.CreateTranslation(own.LocalPosition) * place;
                drawn |= MeasureBelow(part, inside);
                foreach (SceneComponent component in part.Components)
                {
                    drawn |= component is SpriteRenderer picture
                        ? BoundsOf(picture).In(new Matrix3x2(inside.M11, inside.M12, inside.M21, inside.M22, inside.M41, inside.M42))
                        : Box.Nowhere;
                }
            }
        }

        return drawn;
    }
}
