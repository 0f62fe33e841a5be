using System.Numerics;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>A thick line with round corners and ends: hilly ground, or whatever a finger has drawn. It may cross itself; a single point is
/// a ball.</summary>
public sealed class LineCollider : Collider
{
    /// <summary>The points of the line in the object's own space.</summary>
    public List<Vector2> Points = [];
    public float Width = 0.1f;

    public override Box Area => Outer.In(ShiftOf(Outer));

    protected internal override string? Mistake => Width > 0 ? null : "a line needs a width above 0";

    private Box Outer => Outline.BoxAround(Points).Grow(Width / 2);

    /// <summary>Leaves out the points that lie on a line with their neighbours, give or take the tolerance.</summary>
    public void Simplify(float tolerance) => Points = Outline.Simplify(Points, tolerance);

    internal override void Place(Matrix3x2 space, ref Hull[] hulls)
    {
        int count = Math.Min(Points.Count, Math.Max(1, Points.Count - 1));
        if (hulls.Length != count)
        {
            hulls = [.. Enumerable.Range(0, count).Select(_ => new Hull(2))];
        }

        space = ShiftOf(Outer) * space;
        for (int i = 0; i < count; i++)
        {
            Vector2 next = Points[Math.Min(i + 1, Points.Count - 1)];
            hulls[i].Connect(Vector2.Transform(Points[i], space), Vector2.Transform(next, space), Brush.SizeOf(space) * Width / 2);
        }
    }
}
