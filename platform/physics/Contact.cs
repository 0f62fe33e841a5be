using System.Numerics;

namespace Platform.Physics;

/// <summary>Something solid that has been hit.</summary>
/// <param name="Other">What it is.</param>
/// <param name="Point">Where.</param>
/// <param name="Speed">How fast both came together.</param>
public readonly record struct Contact(Collider Other, Vector3 Point, float Speed);
