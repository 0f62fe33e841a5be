using System.Numerics;
using Platform.Scene;

namespace Platform.Resources;

/// <summary>Remembers the cells in which a scene has laid out things on an object.</summary>
public sealed class Board : SceneComponent
{
    /// <summary>The middle of the lower left cell.</summary>
    public Vector2 First;

    /// <summary>The width and height of a cell.</summary>
    public Vector2 Cell;

    /// <summary>The middle of a cell, in the space of the object.</summary>
    public Vector3 PlaceOf(Vector2 cell) => new(First + (Cell * cell), 0);
}
