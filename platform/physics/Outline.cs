/*
 * Cuts a polygon into convex pieces of at most eight corners, and helps colliders with boxes,
 * hulls, simpler lines and a test for crossings. Split cleans the corners and puts them in
 * counterclockwise order, CutEars takes off triangle after triangle, and Join merges each into a
 * neighbour where it can; slivers are dropped last. The cutting depends on that order, because a
 * positive Turn means a corner that points outwards only then. Nothing is kept between calls, and
 * lists given by callers stay unchanged.
 */
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Common.ConvexHull;
using nkast.Aether.Physics2D.Common.PolygonManipulation;
using Platform.Draw;
using Vector2 = System.Numerics.Vector2;

namespace Platform.Physics;

/// <summary>Takes the outlines of polygons apart into convex pieces.</summary>
internal static class Outline
{
    /// <summary>The solver takes no piece with more corners.</summary>
    private const int MostCorners = 8;

    /// <summary>Details below this size are nothing to a player, but too much for a solver.</summary>
    private const float Detail = 0.005f;

    /// <summary>
    /// Grows from Box.Nowhere, which is also the answer when there are no points.
    /// </summary>
    public static Box BoxAround(List<Vector2> points)
    {
        Box box = Box.Nowhere;
        foreach (Vector2 point in points)
        {
            box |= new Box(point, point);
        }

        return box;
    }

    /// <summary>Leaves out the points that lie on a line with their neighbours, give or take the tolerance.</summary>
    public static List<Vector2> Simplify(IEnumerable<Vector2> points, float tolerance) =>
        SimplifyTools.DouglasPeuckerSimplify(ToVertices(points), tolerance).ConvertAll(Twin.ToVector);

    /// <summary>The corners of a sheet that is wrapped tightly around some points.</summary>
    public static List<Vector2> Wrap(IEnumerable<Vector2> points) => GiftWrap.GetConvexHull(ToVertices(points)).ConvertAll(Twin.ToVector);

    /// <summary>Convex pieces that fill an outline.</summary>
    public static List<Vector2[]> Split(List<Vector2> outline)
    {
        List<Vector2> corners = [];
        foreach (Vector2 corner in outline)
        {
            // The sum is not finite as soon as one coordinate is not, so one test covers both.
            // Distance is measured from the last corner kept, so many tiny steps still add up to a
            // new corner.
            if (float.IsFinite(corner.X + corner.Y) && (corners.Count == 0 || Vector2.Distance(corners[^1], corner) > Detail))
            {
                corners.Add(corner);
            }
        }

        // The outline is closed, so its last corner is a neighbour of the first and must keep the
        // same distance.
        if (corners.Count > 1 && Vector2.Distance(corners[0], corners[^1]) <= Detail)
        {
            corners.RemoveAt(0);
        }

        // A fan of triangles from the first corner gives twice the signed area: a unit square
        // yields 1 + 1 = 2, or -2 if it runs clockwise. Clockwise outlines are reversed, or
        // CutEars would take hollows for ears.
        float area = 0;
        for (int i = 2; i < corners.Count; i++)
        {
            area += Turn(corners[0], corners[i - 1], corners[i]);
        }

        if (area < 0)
        {
            corners.Reverse();
        }

        return [.. CutEars(corners).Where(piece => !IsThin(piece)).Select(piece => piece.ToArray())];
    }

    /// <summary>
    /// Compares each side with those that share no corner with it. Touching does not count, since
    /// both products must be below 0: the ends of each side lie strictly on different sides of the
    /// other.
    /// </summary>
    public static bool CrossesItself(List<Vector2> corners)
    {
        for (int i = 0; i < corners.Count; i++)
        {
            (_, Vector2 a, Vector2 b) = Around(corners, i);
            // Side i + 1 begins where side i ends, so it is skipped. For side 0 the closing side
            // is a neighbour too: with four corners, 0 is compared with 2 only, and 1 with 3.
            for (int j = i + 2; j < corners.Count - (i == 0 ? 1 : 0); j++)
            {
                (_, Vector2 c, Vector2 d) = Around(corners, j);
                if (Turn(a, b, c) * Turn(a, b, d) < 0 && Turn(c, d, a) * Turn(c, d, b) < 0)
                {
                    return true;
                }
            }
        }

        return false;
    }

    /// <summary>Cuts off corner after corner, always where the cut is shortest. Where an outline crosses itself, something may be left.</summary>
    private static List<List<Vector2>> CutEars(List<Vector2> rest)
    {
        List<List<Vector2>> pieces = [];
        while (rest.Count > 2)
        {
            (int best, float shortest) = (-1, float.PositiveInfinity);
            for (int i = 0; i < rest.Count; i++)
            {
                (Vector2 a, Vector2 b, Vector2 c) = Around(rest, i);
                float length = Vector2.DistanceSquared(a, c);
                // An ear may be flat, but no other corner may lie in it or on its edge, or the cut
                // would run through the outline. Among equal cuts the first wins.
                if (length < shortest && Turn(a, b, c) >= 0 && !rest.Exists(other => IsInside(other, a, b, c)))
                {
                    (best, shortest) = (i, length);
                }
            }

            // No ear is left, as can happen when the outline crosses itself. Without this stop the
            // loop would go on for ever, as only a cut shortens the list.
            if (best < 0)
            {
                break;
            }

            (Vector2 before, Vector2 tip, Vector2 after) = Around(rest, best);
            // A tip on so short a base is dropped without becoming a piece, but it still leaves
            // the outline.
            if (Vector2.Distance(before, after) > Detail)
            {
                Join(pieces, before, tip, after);
            }

            rest.RemoveAt(best);
        }

        return pieces;
    }

    /// <summary>Adds a triangle to the piece beside it if both together are convex.</summary>
    private static void Join(List<List<Vector2>> pieces, Vector2 a, Vector2 b, Vector2 c)
    {
        foreach (List<Vector2> piece in pieces)
        {
            for (int i = 0; i < piece.Count && piece.Count < MostCorners; i++)
            {
                (Vector2 from, Vector2 to) = (piece[i], piece[(i + 1) % piece.Count]);
                // Neighbours that both run counterclockwise pass their common side in opposite
                // directions, so the triangle's sides are looked up reversed. Exact comparison
                // works because corners are copied and never recalculated. For a unit square, the
                // second triangle finds its diagonal in the first, and its tip makes a piece of
                // four.
                Vector2? tip = (from, to) == (b, a) ? c : (from, to) == (c, b) ? a : (from, to) == (a, c) ? b : null;
                if (tip is { } corner)
                {
                    // The tip goes between the two ends of the common side, which keeps the order;
                    // it is taken out again if the piece gets a dent.
                    piece.Insert(i + 1, corner);
                    if (IsConvex(piece))
                    {
                        return;
                    }

                    piece.RemoveAt(i + 1);
                }
            }
        }

        pieces.Add([a, b, c]);
    }

    private static (Vector2 Before, Vector2 Corner, Vector2 After) Around(List<Vector2> corners, int index) =>
        (corners[(index + corners.Count - 1) % corners.Count], corners[index], corners[(index + 1) % corners.Count]);

    /// <summary>More than 0 if the way over three points turns left.</summary>
    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => ((b.X - a.X) * (c.Y - b.Y)) - ((b.Y - a.Y) * (c.X - b.X));

    /// <summary>
    /// The triangle must be counterclockwise. Its own corners do not count, nor do others at the
    /// same place, but points on its edge do.
    /// </summary>
    private static bool IsInside(Vector2 point, Vector2 a, Vector2 b, Vector2 c) =>
        point != a && point != b && point != c && Turn(a, b, point) >= 0 && Turn(b, c, point) >= 0 && Turn(c, a, point) >= 0;

    private static bool IsConvex(List<Vector2> piece)
    {
        for (int i = 0; i < piece.Count; i++)
        {
            (Vector2 a, Vector2 b, Vector2 c) = Around(piece, i);
            if (Turn(a, b, c) < 0)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>
    /// Compares area with half the perimeter times Detail, which for a long strip means a width
    /// below about 0.005. A strip of 1 by 0.004 has an area of 0.004 against a limit of 0.00502, so
    /// it is thin.
    /// </summary>
    private static bool IsThin(List<Vector2> piece)
    {
        (float area, float around) = (0, 0);
        for (int i = 0; i < piece.Count; i++)
        {
            (_, Vector2 corner, Vector2 next) = Around(piece, i);
            area += Turn(piece[0], corner, next) / 2;
            around += Vector2.Distance(corner, next);
        }

        return area < Detail * around / 2;
    }

    private static Vertices ToVertices(IEnumerable<Vector2> points) => new(points.Select(Twin.ToPoint));
}
