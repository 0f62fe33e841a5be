using System.Numerics;

namespace Platform.Scene;

/// <summary>Directions. What is as good as nothing has none: it gives zero, never a number that is none.</summary>
public static class Vectors
{
    private const float Nothing = 0.00001f;

    public static Vector3 Direction(this Vector3 way) => way.Length() > Nothing ? Vector3.Normalize(way) : Vector3.Zero;

    public static Vector2 Direction(this Vector2 way) => way.Length() > Nothing ? Vector2.Normalize(way) : Vector2.Zero;

    /// <summary>The point one step nearer to the goal, but never beyond it.</summary>
    public static Vector3 Towards(this Vector3 from, Vector3 goal, float step) =>
        Vector3.Distance(from, goal) <= step ? goal : from + ((goal - from).Direction() * step);
}
