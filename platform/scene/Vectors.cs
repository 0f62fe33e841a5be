using System.Numerics;

namespace Platform.Scene;

/// <summary>Directions. What is as good as nothing has none: it gives zero, never a number that is none.</summary>
public static class Vectors
{
    private const float Nothing = 0.00001f;

    public static Vector3 Direction(this Vector3 way) => way.Length() > Nothing ? Vector3.Normalize(way) : Vector3.Zero;

    public static Vector2 Direction(this Vector2 way) => way.Length() > Nothing ? Vector2.Normalize(way) : Vector2.Zero;
}
