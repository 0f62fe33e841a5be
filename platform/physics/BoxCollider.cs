/*
 * Gives a collider the shape of a rectangle: its area, measured in the object's own space, becomes
 * a single hull of four corners in the space that is asked for.
 */
using System.Numerics;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>A rectangle that turns with its object.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2? Size;

    public override Box Area => AreaOf(Size);

    internal override void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        hulls = hulls.Length > 0 ? hulls : [new Hull(4)];
        (Vector2 min, Vector2 max) = Area;
        Vector2[] corners = hulls[0].Corners;
        // The corners must follow each other round the box, because the hull takes neighbours as
        // edges.
        corners[0] = Vector2.Transform(min, space);
        corners[1] = Vector2.Transform(new Vector2(max.X, min.Y), space);
        corners[2] = Vector2.Transform(max, space);
        corners[3] = Vector2.Transform(new Vector2(min.X, max.Y), space);
    }
}
