using System.Numerics;

namespace Platform.Physics;

/// <summary>What a ray has met.</summary>
/// <param name="Collider">Whose it is; triggers are met too.</param>
/// <param name="Point">Where the ray touches it.</param>
/// <param name="Normal">The way out of its surface there.</param>
/// <param name="Distance">How far the ray had come: 0 if it began inside.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector2 Normal, float Distance);
