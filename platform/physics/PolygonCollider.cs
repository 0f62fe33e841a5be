using System.Numerics;
using System.Runtime.InteropServices;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.PolygonManipulation;
using Platform.Draw;
using Vector2 = System.Numerics.Vector2;
using Vertex = nkast.Aether.Physics2D.Common.Vector2;

namespace Platform.Physics;

/// <summary>Any outline, also one with bays, or one that crosses itself as drawn lines do.</summary>
public sealed class PolygonCollider : Collider
{
    /// <summary>The corners in the object's own space, one after the other.</summary>
    public List<Vector2> Points = [];

    private readonly List<Vector2> known = [];
    private List<Vector2[]> pieces = [];

    public override Box Area
    {
        get
        {
            if (Points.Count == 0)
            {
                return AreaOf(null);
            }

            (Vector2 min, Vector2 max) = (Points[0], Points[0]);
            foreach (Vector2 point in Points)
            {
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }

            return new Box(min + (Offset ?? default), max + (Offset ?? default));
        }
    }

    protected internal override string? Mistake =>
        Points.Count > 0 && Outline.Split(Points).Count == 0 ? "a polygon needs at least three corners that do not lie on a line"
        : Outline.CrossesItself(Points) ? "this polygon crosses itself"
        : base.Mistake;

    /// <summary>Leaves out the corners that lie on a line with their neighbours, give or take the tolerance.</summary>
    public void Simplify(float tolerance) =>
        Points = SimplifyTools.DouglasPeuckerSimplify(new Vertices(Points.Select(point => new Vertex(point.X, point.Y))), tolerance)
            .ConvertAll(point => new Vector2(point.X, point.Y));

    internal override void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        if (!CollectionsMarshal.AsSpan(known).SequenceEqual(CollectionsMarshal.AsSpan(Points)))
        {
            known.Clear();
            known.AddRange(Points);
            pieces = Outline.Split(known);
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
}
