using System.Numerics;

namespace Platform.Physics;

/// <summary>Takes outlines apart into convex pieces, whatever somebody has drawn.</summary>
internal static class Outline
{
    /// <summary>The solver takes no piece with more corners.</summary>
    private const int MostCorners = 8;

    /// <summary>Details below this size are nothing to a player, but too much for a solver.</summary>
    private const float Detail = 0.005f;

    public static List<Vector2[]> Split(List<Vector2> outline)
    {
        List<Vector2> corners = [];
        foreach (Vector2 corner in outline)
        {
            if (float.IsFinite(corner.X + corner.Y) && (corners.Count == 0 || Vector2.Distance(corners[^1], corner) > Detail))
            {
                corners.Add(corner);
            }
        }

        List<List<Vector2>> pieces = [];
        if (!Zip(corners, pieces) && !CrossesItself(corners))
        {
            List<List<Vector2>> ears = [];
            pieces = CutEars(corners, ears) ? ears : pieces;
        }

        return [.. pieces.Where(piece => !IsThin(piece)).Select(piece => piece.ToArray())];
    }

    /// <summary>Closes the outline from the seam between its last and first corner, as a zip does. That is right for the two edges of a
    /// drawn line, and still good where the line crosses itself.</summary>
    /// <returns>Whether it went smoothly. An outline with bays may need another way.</returns>
    private static bool Zip(List<Vector2> corners, List<List<Vector2>> pieces)
    {
        (int left, int right) = (0, corners.Count - 1);
        (bool turnsLeft, bool turnsRight) = (false, false);
        while (left + 1 < right)
        {
            (Vector2 a, Vector2 b) = (corners[left], corners[right]);
            bool isLeft = Vector2.DistanceSquared(corners[left + 1], b) <= Vector2.DistanceSquared(a, corners[right - 1]);
            Vector2 next = isLeft ? corners[++left] : corners[--right];
            bool isUpright = Turn(a, next, b) > 0;
            (turnsLeft, turnsRight) = (turnsLeft || isUpright, turnsRight || !isUpright);
            Join(pieces, a, isUpright ? next : b, isUpright ? b : next);
        }

        return !(turnsLeft && turnsRight);
    }

    public static bool CrossesItself(List<Vector2> corners)
    {
        for (int i = 0; i < corners.Count; i++)
        {
            (_, Vector2 a, Vector2 b) = Around(corners, i);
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

    /// <summary>Cuts off corner after corner, always where the cut is shortest.</summary>
    /// <returns>Whether nothing is left, as with every outline that does not cross itself.</returns>
    private static bool CutEars(List<Vector2> corners, List<List<Vector2>> pieces)
    {
        float area = 0;
        for (int i = 2; i < corners.Count; i++)
        {
            area += Turn(corners[0], corners[i - 1], corners[i]);
        }

        List<Vector2> rest = [.. corners];
        if (area < 0)
        {
            rest.Reverse();
        }

        while (rest.Count > 2)
        {
            (int best, float shortest) = (-1, float.PositiveInfinity);
            for (int i = 0; i < rest.Count; i++)
            {
                (Vector2 a, Vector2 b, Vector2 c) = Around(rest, i);
                float length = Vector2.DistanceSquared(a, c);
                if (length < shortest && Turn(a, b, c) >= 0 && !rest.Exists(other => IsInside(other, a, b, c)))
                {
                    (best, shortest) = (i, length);
                }
            }

            if (best < 0)
            {
                return false;
            }

            (Vector2 before, Vector2 tip, Vector2 after) = Around(rest, best);
            Join(pieces, before, tip, after);
            rest.RemoveAt(best);
        }

        return true;
    }

    /// <summary>Adds a triangle to the piece beside it if both together are convex.</summary>
    private static void Join(List<List<Vector2>> pieces, Vector2 a, Vector2 b, Vector2 c)
    {
        foreach (List<Vector2> piece in pieces)
        {
            for (int i = 0; i < piece.Count && piece.Count < MostCorners; i++)
            {
                (Vector2 from, Vector2 to) = (piece[i], piece[(i + 1) % piece.Count]);
                Vector2? tip = (from, to) == (b, a) ? c : (from, to) == (c, b) ? a : (from, to) == (a, c) ? b : null;
                if (tip is { } corner)
                {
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
}
