using System.Numerics;
using Platform.Draw;

namespace Platform.UI;

/// <summary>A corner of one of the triangles that a picture or a letter is made of.</summary>
/// <param name="Position">Its place in the space of the control.</param>
/// <param name="Color">The tint of the picture there.</param>
/// <param name="Texel">The point of the picture that is seen there.</param>
public readonly record struct Vertex(Vector2 Position, Color Color, Vector2 Texel);
