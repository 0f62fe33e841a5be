/*
 * Turns an outline, or the edge of the sprite when no points are given, into convex hulls for the
 * solver. Place splits the outline only when the points or the picture have changed, keeps the
 * pieces in the object's own space, and transforms them into the caller's hulls on each call.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>Any outline that does not cross itself. What has been drawn by hand is better a <see cref="LineCollider"/>.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in the object's own space, one after the other. Without any, they lie around the picture.</summary>
    public List<Vector2> Points = [];

    /// <summary>
    /// A copy of the points that the pieces were made from. Points can be changed in place, so
    /// comparing the list itself would not reveal it.
    /// </summary>
    private readonly List<Vector2> known = [];
    private Sprite? traced;
    private List<Vector2[]>? pieces;

    public override Box Area => Points.Count == 0 ? AreaOf(null) : Outer.In(ShiftOf(Outer));

    /// <summary>
    /// Without points the first two tests find nothing, and the base class decides.
    /// </summary>
    protected internal override string? Mistake =>
        Points.Count > 0 && Outline.Split(Points).Count == 0 ? "a polygon needs at least three corners that do not lie on a line"
        : Outline.CrossesItself(Points) ? "this polygon crosses itself"
        : base.Mistake;

    private Box Outer => Outline.BoxAround(Points);

    internal override void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        Sprite? picture = Points.Count == 0 ? Get<SpriteRenderer>()?.Sprite : null;
        if (pieces is null || picture != traced || !CollectionsMarshal.AsSpan(known).SequenceEqual(CollectionsMarshal.AsSpan(Points)))
        {
            known.Clear();
            known.AddRange(Points);
            traced = picture;
            pieces = Outline.Split(Points.Count > 0 ? known : Trace(picture));
        }

        // Hulls that fit are used again and overwritten; new places are null, which the length
        // test below also catches.
        Array.Resize(ref hulls, pieces.Count);
        // The shift comes first, then the space, as row vectors are multiplied from the left.
        space = Points.Count == 0 ? space : ShiftOf(Outer) * space;
        for (int i = 0; i < hulls.Length; i++)
        {
            Vector2[] piece = pieces[i];
            if (hulls[i]?.Corners.Length != piece.Length)
            {
                hulls[i] = new Hull(piece.Length);
            }

            for (int j = 0; j < piece.Length; j++)
            {
                hulls[i].Corners[j] = Vector2.Transform(piece[j], space);
            }
        }
    }

    /// <summary>
    /// Without a picture, the four corners of Area serve as the outline.
    /// </summary>
    private List<Vector2> Trace(Sprite? picture)
    {
        (Vector2 min, Vector2 max) = Area;
        return picture is null
            ? [min, new(max.X, min.Y), max, new(min.X, max.Y)]
            : Outline.Simplify(Outline.Wrap(picture.Edge), 0.03f);
    }
}
