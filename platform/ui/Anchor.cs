using System.Numerics;

namespace Platform.UI;

/// <summary>A point of a rectangle, or all of it.</summary>
public enum Anchor
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Center,
    Right,
    TopLeft,
    Top,
    TopRight,
    Fill,
}

internal static class Anchors
{
    /// <summary>From 0, 0 in the lower left corner to 1, 1 in the upper right one.</summary>
    public static Vector2 Point(this Anchor anchor) => new Vector2((int)anchor % 3, (int)anchor / 3) / 2;
}
