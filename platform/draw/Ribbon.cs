using System.Numerics;
using Platform.Motion;
using SkiaSharp;

namespace Platform.Draw;

/// <summary>The body of a line. What is painted is made anew only when something has changed.</summary>
internal sealed class Ribbon
{
    /// <summary>In so many steps colours and widths change along a line.</summary>
    private const int Details = 24;

    [ThreadStatic]
    private static SKPathBuilder? builder;

    private readonly List<Node> nodes = [];
    private SKPath? outline;
    private SKVertices? strip;
    private Gradient? gradient;
    private Box? picture;
    private float widest;
    private bool isChanged;
    private SKPoint[] corners = [];
    private SKPoint[] texels = [];
    private SKColor[] colors = [];
    private int count;

    /// <summary>The shape of the line, with round corners and ends.</summary>
    public SKPath Outline => outline ??= Draw();

    public Box Bounds
    {
        get
        {
            Box bounds = Box.Nowhere;
            foreach (Node node in nodes)
            {
                bounds |= new Box(node.Place, node.Place).Grow(node.Radius);
            }

            return bounds;
        }
    }

    /// <param name="isDetailed">Whether something changes on the way from one point to the next.</param>
    public void Follow(List<Vector3> points, Curve width, float multiplier, bool isDetailed)
    {
        float length = 0;
        for (int i = 1; i < points.Count; i++)
        {
            length += Vector3.Distance(points[i - 1], points[i]);
        }

        (isChanged, widest) = (false, 0);
        float way = 0;
        int index = 0;
        for (int i = 0; i < points.Count; i++)
        {
            Vector3 from = points[Math.Max(i - 1, 0)];
            float stretch = Vector3.Distance(from, points[i]);
            int steps = isDetailed && stretch > 0 ? (int)MathF.Ceiling(stretch / length * Details) : 1;
            for (int step = 1; step <= steps; step++)
            {
                float part = (float)step / steps;
                float share = length == 0 ? 0 : (way + (stretch * part)) / length;
                Vector3 place = Vector3.Lerp(from, points[i], part);
                Set(index++, new Node(new Vector2(place.X, place.Y), width.At(share) * multiplier / 2, share * length, share, step == steps));
            }

            way += stretch;
        }

        if (isChanged || nodes.Count > index)
        {
            nodes.RemoveRange(index, nodes.Count - index);
            outline?.Dispose();
            strip?.Dispose();
            (outline, strip) = (null, null);
        }
    }

    /// <summary>For each point one corner on either side.</summary>
    public void AddEdges(List<Vector2> edges)
    {
        for (int i = 0; i < nodes.Count; i++)
        {
            if (nodes[i].IsPoint)
            {
                Vector2 side = Side(Behind(i), Ahead(i), 0.5f) * nodes[i].Radius;
                edges.Add(nodes[i].Place + side);
                edges.Add(nodes[i].Place - side);
            }
        }
    }

    /// <summary>The surface of the line, wide enough to fill the outline.</summary>
    /// <param name="color">From the first to the last point.</param>
    /// <param name="frame">That of the picture that repeats along it, if there is one.</param>
    public SKVertices Paint(Gradient color, Box? frame)
    {
        if (strip is null || gradient != color || picture != frame)
        {
            strip?.Dispose();
            (gradient, picture, count) = (color, frame, 0);
            Reserve(nodes.Count * 4);
            int last = nodes.Count - 1;
            for (int i = 0; i <= last; i++)
            {
                (Vector2 before, Vector2 after) = (Behind(i), Ahead(i));
                bool isEnd = i == 0 || i == last || Vector2.Dot(before, after) < -0.8f; // also where it turns back on itself
                Vector2 side = Side(before, after, 0.2f);
                if (i > 0)
                {
                    Add(nodes[i], isEnd ? Left(before) : side, before, isEnd ? 1 : 0);
                }

                if (i < last)
                {
                    Add(nodes[i], isEnd ? Left(after) : side, after, isEnd ? -1 : 0);
                }
            }

            Array.Fill(corners, corners[count - 1], count, corners.Length - count);
            strip = SKVertices.CreateCopy(SKVertexMode.TriangleStrip, corners, texels, colors);
        }

        return strip;
    }

    /// <summary>To the left where two stretches meet, as far out as their edges do; the tip of a sharp corner is cut.</summary>
    private static Vector2 Side(Vector2 before, Vector2 after, float sharpest)
    {
        Vector2 middle = before + after;
        Vector2 side = Left(middle.LengthSquared() > 0.001f ? Vector2.Normalize(middle) : before);
        return side / MathF.Max(Vector2.Dot(side, Left(before)), sharpest);
    }

    private static Vector2 Left(Vector2 way) => new(-way.Y, way.X);

    /// <summary>The direction of the nearest stretch on one side of a point; points may lie on one another.</summary>
    private Vector2? Look(int from, int step)
    {
        for (int i = from + step; i >= 0 && i < nodes.Count; i += step)
        {
            if (nodes[i].Place != nodes[from].Place)
            {
                return Vector2.Normalize(nodes[i].Place - nodes[from].Place) * step;
            }
        }

        return null;
    }

    private Vector2 Ahead(int index) => Look(index, 1) ?? Look(index, -1) ?? Vector2.UnitX;

    private Vector2 Behind(int index) => Look(index, -1) ?? Look(index, 1) ?? Vector2.UnitX;

    private void Set(int index, Node node)
    {
        widest = MathF.Max(widest, node.Radius * 2);
        if (index == nodes.Count)
        {
            nodes.Add(default);
        }

        isChanged |= nodes[index] != node;
        nodes[index] = node;
    }

    private void Reserve(int size)
    {
        if (corners.Length < size)
        {
            size += size / 2;
            (corners, texels, colors) = (new SKPoint[size], new SKPoint[size], new SKColor[size]);
        }
    }

    /// <summary>Adds a corner on either side.</summary>
    /// <param name="node">Where it is.</param>
    /// <param name="side">To the left, for a line that is one unit wide on either side.</param>
    /// <param name="way">Where the line goes. The picture is laid out along it.</param>
    /// <param name="shift">Ends are round, and need more than the way from point to point.</param>
    private void Add(Node node, Vector2 side, Vector2 way, float shift)
    {
        Box frame = picture ?? new Box(new Vector2(0, -widest / 2), new Vector2(0, widest / 2));
        float scale = frame.Size.Y / widest;
        SKColor shade = (SKColor)gradient!.At(node.Share).ToSkia();
        for (int edge = 1; edge >= -1; edge -= 2)
        {
            Vector2 offset = ((side * edge) + (way * shift)) * node.Radius;
            Vector2 texel = new(frame.Min.X + ((node.Way + Vector2.Dot(offset, way)) * scale), -frame.Center.Y - (frame.Size.Y / 2 * edge));
            corners[count] = new SKPoint(node.Place.X + offset.X, node.Place.Y + offset.Y);
            texels[count] = new SKPoint(texel.X * Sprite.PixelsPerUnit, texel.Y * Sprite.PixelsPerUnit);
            colors[count++] = shade;
        }
    }

    /// <summary>Stretches that bend smoothly are one piece; where there is a corner, a circle joins two of them.</summary>
    private SKPath Draw()
    {
        SKPathBuilder path = builder ??= new SKPathBuilder();
        int start = 0;
        for (int i = 0; i < nodes.Count; i++)
        {
            if (i == 0 || i == nodes.Count - 1 || !IsSmooth(i))
            {
                AddStretch(path, start, i);
                path.AddCircle(nodes[i].Place.X, nodes[i].Place.Y, nodes[i].Radius, SKPathDirection.CounterClockwise);
                start = i;
            }
        }

        return path.Detach();
    }

    private void AddStretch(SKPathBuilder path, int start, int end)
    {
        void Add(int index, int edge)
        {
            (Vector2 before, Vector2 after) = (Behind(index), Ahead(index));
            Vector2 side = index == start ? Left(after) : index == end ? Left(before) : Side(before, after, 0.5f);
            Vector2 corner = nodes[index].Place + (side * (nodes[index].Radius * edge));
            path.LineTo(corner.X, corner.Y);
        }

        path.MoveTo(nodes[start].Place.X, nodes[start].Place.Y);
        for (int i = start; i <= end; i++)
        {
            Add(i, 1);
        }

        for (int i = end; i >= start; i--)
        {
            Add(i, -1);
        }

        path.Close();
    }

    /// <summary>Whether the line is so straight, or so thin, that its inner edge does not turn back on itself.</summary>
    private bool IsSmooth(int index)
    {
        float bend = Vector2.Dot(Behind(index), Ahead(index));
        float room = MathF.Min(nodes[index].Way - nodes[index - 1].Way, nodes[index + 1].Way - nodes[index].Way);
        return bend > 0.8f && nodes[index].Radius * MathF.Sqrt((1 - bend) / (1 + bend)) < room / 2;
    }

    private readonly record struct Node(Vector2 Place, float Radius, float Way, float Share, bool IsPoint);
}
