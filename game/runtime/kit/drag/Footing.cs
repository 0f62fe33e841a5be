namespace Tamsel;

/// <summary>Where the solid colliders of the layer "Floor" bear and stop a hero with an upright capsule.</summary>
public static class Footing
{
    /// <summary>A floor ray begins so far above his place.</summary>
    public const float RayLift = 0.05f;

    /// <summary>He is swept this much thinner than he is, or the floor under his feet would stop him.</summary>
    private const float Skin = 0.03f;

    /// <summary>A surface that he only grazes counts as met at this cosine.</summary>
    private const float Grazing = 0.2f;

    /// <summary>The first floor that a ray meets which begins so far to the side of his place.</summary>
    public static RayHit? FindFloor(Collider hero, float side, Vector2 down, float length) =>
        FirstFloor(hero, hero.Transform.Position + new Vector3(side, RayLift, 0), down, length, 0);

    /// <summary>The part of a way that he can go if he sets out <paramref name="shift"/> away from where he is.</summary>
    public static Vector2 FreeWay(Collider hero, Vector2 shift, Vector2 way)
    {
        float length = way.Length();
        if (length < 0.00001f)
        {
            return Vector2.Zero;
        }

        // a row of circles stands for the capsule, so close together that no thin ledge fits between two
        Bounds body = hero.Bounds;
        float radius = body.Extents.X;
        float half = MathF.Max(0, body.Extents.Y - radius);
        int gaps = Math.Max(1, (int)MathF.Ceiling(4 * half / radius));
        Vector2 direction = way / length;
        for (int i = 0; i <= gaps; i++)
        {
            Vector3 from = body.Center + new Vector3(shift.X, shift.Y + float.Lerp(-half, half, (float)i / gaps), 0);

            // where a moving floor has pressed into him, his core still tells on which side it lies
            length = FreeLength(from, Skin) ?? FreeLength(from, radius / 2) ?? length;
        }

        return direction * length;

        float? FreeLength(Vector3 from, float skin) => FirstFloor(hero, from, direction, length + (skin / Grazing), radius - skin) switch
        {
            null => length,
            { Distance: 0 } => null,
            { } hit => Math.Clamp(hit.Distance - (skin / MathF.Max(Grazing, -Vector2.Dot(hit.Normal, direction))), 0, length),
        };
    }

    /// <summary>The nearest position at which a box around it lies inside an area. One that is too large keeps to the left and bottom.</summary>
    public static Vector3 KeepInside(Vector3 position, Box box, Collider? area) => area?.Bounds is not { } bounds ? position : new Vector3(
        Vector2.Max(Vector2.Min(position.AsVector2(), bounds.Max.AsVector2() - box.Max), bounds.Min.AsVector2() - box.Min), position.Z);

    private static RayHit? FirstFloor(Collider hero, Vector3 from, Vector2 direction, float length, float radius)
    {
        foreach (RayHit hit in hero.World.CircleRayAll(from, direction, length, radius, "Floor"))
        {
            if (hit.Collider.Object != hero.Object && !hit.Collider.Trigger)
            {
                return hit;
            }
        }

        return null;
    }
}
