using System.Numerics;
using System.Runtime.InteropServices;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.ConvexHull;
using nkast.Aether.Physics2D.Common.PolygonManipulation;
using Platform.Draw;
using Vector2 = System.Numerics.Vector2;
using Vertex = nkast.Aether.Physics2D.Common.Vector2;

namespace Platform.Physics;

/// <summary>Any outline, also one with bays, or one that crosses itself as drawn lines do.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in the object's own space, one after the other. Without any, they lie around the picture.</summary>
    public List<Vector2> Points = [];

    private readonly List<Vector2> known = [];
    private Sprite? traced;
    private List<Vector2[]> pieces = [];

    public override Box Area
    {
        get
        {
            Box area = Points.Count == 0 ? AreaOf(null) : Outer;
            return new Box(area.Min + Shift, area.Max + Shift);
        }
    }

    private Box Outer
    {
        get
        {
            Box box = Box.Nowhere;
            foreach (Vector2 point in Points)
            {
                box |= new Box(point, point);
            }

            return box;
        }
    }

    /// <summary>Where the middle of the points must go.</summary>
    private Vector2 Shift => Offset is { } offset && Points.Count > 0 ? offset - Outer.Center : default;

    protected internal override string? Mistake =>
        Points.Count > 0 && Outline.Split(Points).Count == 0 ? "a polygon needs at least three corners that do not lie on a line"
        : Outline.CrossesItself(Points) ? "this polygon crosses itself"
        : base.Mistake;

    /// <summary>Leaves out the corners that lie on a line with their neighbours, give or take the tolerance.</summary>
    public void Simplify(float tolerance) => Points = Simplify(ToVertices(Points), tolerance);

    internal override void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        Sprite? picture = Points.Count == 0 ? Get<SpriteRenderer>()?.Sprite : null;
        if (picture != traced || !CollectionsMarshal.AsSpan(known).SequenceEqual(CollectionsMarshal.AsSpan(Points)))
        {
            known.Clear();
            known.AddRange(Points);
            traced = picture;
            pieces = Outline.Split(picture is null ? known : Trace(picture));
        }

        Array.Resize(ref hulls, pieces.Count);
        for (int i = 0; i < hulls.Length; i++)
        {
            Vector2[] piece = pieces[i];
            if (hulls[i]?.Corners.Length != piece.Length)
            {
                hulls[i] = new Hull(piece.Length);
            }

            for (int j = 0; j < piece.Length; j++)
            {
                hulls[i].Corners[j] = Vector2.Transform(piece[j] + (Offset ?? default), space);
            }
        }
    }

    private static List<Vector2> Trace(Sprite picture) =>
        Simplify(GiftWrap.GetConvexHull(ToVertices(picture.Edge)), 0.03f);

    private static List<Vector2> Simplify(Vertices points, float tolerance) =>
        SimplifyTools.DouglasPeuckerSimplify(points, tolerance).ConvertAll(point => new Vector2(point.X, point.Y));

    private static Vertices ToVertices(IEnumerable<Vector2> points) => new(points.Select(point => new Vertex(point.X, point.Y)));
}
