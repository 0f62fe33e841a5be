using System.Numerics;
using System.Xml.Linq;
using Platform.Draw;
using Platform.Resources;
using SkiaSharp;

namespace Studio;

/// <summary>Finds what is written well and looks wrong: holes where two shapes of a path cross, and things that the edge of their sheet cuts off.</summary>
internal static class ShapeCheck
{
    /// <summary>What is smaller is not seen, in pixels of the art.</summary>
    private const float SmallestHole = 20;
    private const float NarrowestCut = 3;

    /// <summary>So far outside of the sheet the rest of a thing is looked for.</summary>
    private const int Margin = 400;

    /// <summary>Wider things are scenery, which ends where the window does.</summary>
    private const int SceneryWidth = 1000;

    public static void Read(XElement file, bool isPlace, Mistakes mistakes)
    {
        foreach (XElement path in file.Descendants().Where(shape => shape.Name.LocalName == "path"))
        {
            if (SvgPainter.Inherited(path, "fill") != "none" && SvgPainter.Inherited(path, "fill-rule") != "evenodd" && FindHole(path) is { } hole)
            {
                mistakes.Add(path, $"two shapes of this path leave a hole at {hole.X:0} {hole.Y:0}, where they cross: draw them in the same direction");
            }
        }

        if (!isPlace)
        {
            FindCuts(file, mistakes);
        }
    }

    /// <summary>Shapes that run in opposite directions cancel each other. One inside the other is meant to be a hole, but for an open one, which is a fold.</summary>
    private static SKPoint? FindHole(XElement element)
    {
        using SKPath path = SvgPainter.Outline(element);
        SKPath[] shapes = [.. Split(path)];
        for (int i = 0; i < shapes.Length; i++)
        {
            foreach (SKPath other in shapes.Skip(i + 1).Where(other => Turn(other) * Turn(shapes[i]) < 0 && other.Bounds.IntersectsWith(shapes[i].Bounds)))
            {
                if (IsOpen(shapes[i]) || IsOpen(other) || (IsSeen(shapes[i], SKPathOp.Difference, other) && IsSeen(other, SKPathOp.Difference, shapes[i])))
                {
                    using SKPath? both = shapes[i].Op(other, SKPathOp.Intersect);
                    using SKPath? hole = both?.Op(path, SKPathOp.Difference);
                    if (hole is not null && SizeOf(hole) > SmallestHole)
                    {
                        return new SKPoint(hole.TightBounds.MidX, hole.TightBounds.MidY);
                    }
                }
            }
        }

        return null;
    }

    private static bool IsOpen(SKPath shape) => !shape.ToSvgPathData().EndsWith('Z');

    private static bool IsSeen(SKPath one, SKPathOp operation, SKPath other)
    {
        using SKPath? result = one.Op(other, operation);
        return result is not null && SizeOf(result) > SmallestHole;
    }

    private static float SizeOf(SKPath path) => Split(path).Sum(shape => MathF.Abs(Turn(shape)));

    /// <summary>The area of a single shape, roughly. Its sign tells in which direction it runs.</summary>
    private static float Turn(SKPath shape)
    {
        SKPoint[] points = shape.Points;
        return points.Zip(points.Skip(1).Append(points[0]), (from, to) => ((from.X * to.Y) - (to.X * from.Y)) / 2).Sum();
    }

    private static IEnumerable<SKPath> Split(SKPath path) =>
        path.ToSvgPathData().Split('M', StringSplitOptions.RemoveEmptyEntries).Select(shape => SKPath.ParseSvgPathData($"M{shape}")!);

    private static void FindCuts(XElement file, Mistakes mistakes)
    {
        float[] frame = SvgPainter.Numbers(file, (string)file.Attribute("viewBox")!, 4);
        Box sheet = new(new Vector2(frame[0], frame[1]), new Vector2(frame[0] + frame[2], frame[1] + frame[3]));
        XElement larger = new(file);
        larger.SetAttributeValue("viewBox", FormattableString.Invariant($"{frame[0] - Margin} {frame[1] - Margin} {frame[2] + (2 * Margin)} {frame[3] + (2 * Margin)}"));
        SvgPainter painter = new(larger);
        foreach ((XElement part, XElement copy) in file.Descendants().Zip(larger.Descendants()).Where(pair => Drawing.IsPart(pair.First) && pair.First.Attribute("data-pivot") is not null))
        {
            using SKPicture picture = painter.Record(copy, copy.Elements());
            if (Beyond(sheet, new Box(new Vector2(picture.CullRect.Left, picture.CullRect.Top), new Vector2(picture.CullRect.Right, picture.CullRect.Bottom))) is null)
            {
                continue; // it knows a frame that is too large rather than too small
            }

            Box ink = new DrawnSprite("", Vector2.Zero, () => picture).Bounds;
            Box drawn = new(new Vector2(ink.Min.X, -ink.Max.Y) * Sprite.PixelsPerUnit, new Vector2(ink.Max.X, -ink.Min.Y) * Sprite.PixelsPerUnit);
            if (drawn.Size.X < SceneryWidth && Beyond(sheet, drawn) is { } side)
            {
                mistakes.Add(part, $"the {side} edge of the sheet cuts off '{Drawing.NameOf(part)}': make the viewBox larger, or cut it with a clip-path");
            }
        }
    }

    private static string? Beyond(Box sheet, Box drawn) =>
        drawn.Min.X < sheet.Min.X - NarrowestCut ? "left"
        : drawn.Max.X > sheet.Max.X + NarrowestCut ? "right"
        : drawn.Min.Y < sheet.Min.Y - NarrowestCut ? "upper"
        : drawn.Max.Y > sheet.Max.Y + NarrowestCut ? "lower"
        : null;
}
