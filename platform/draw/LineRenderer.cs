using System.Numerics;
using Platform.Motion;

namespace Platform.Draw;

/// <summary>A line through points, with round corners and ends like the ink of the pictures. Without a second point it is nothing.</summary>
public class LineRenderer : MaterialRenderer
{
    private static readonly Gradient White = new([(0, Platform.Draw.Color.White)]);

    public List<Vector3> Points = [];

    /// <summary>Whether the points are places in the world; otherwise they move with the object.</summary>
    public bool world = true;

    /// <summary>The width from the first point (0) to the last (1).</summary>
    public Curve Width = new([(0, 0.1f)]);
    public float WidthMultiplier = 1;
    public Gradient Color = White;

    /// <summary>A picture that repeats along the line. It is as high as the line is wide, and never stretched: the longer the line,
    /// the more often it is there.</summary>
    public Sprite? Sprite;

    private readonly Ribbon ribbon = new();

    public float StartWidth { get => Width.At(0) * WidthMultiplier; set => SetWidth(value, EndWidth); }

    public float EndWidth { get => Width.At(1) * WidthMultiplier; set => SetWidth(StartWidth, value); }

    public Color StartColor { get => Color.At(0); set => SetColor(value, EndColor); }

    public Color EndColor { get => Color.At(1); set => SetColor(StartColor, value); }

    protected internal override Box Reach => Points.Count < 2 ? Box.Nowhere : Follow().Bounds.In(Place);

    private Matrix3x2 Place => world ? Matrix3x2.Identity : Transform.Flat;

    /// <summary>Puts the line through these points; through none, it is gone.</summary>
    public void SetPoints(params ReadOnlySpan<Vector3> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    /// <summary>Fills a list with the two edges of the line, in the space of its points: for each point one corner on either side.</summary>
    public void GetStrip(List<Vector2> corners)
    {
        corners.Clear();
        if (Points.Count > 1)
        {
            Follow().AddEdges(corners);
        }
    }

    protected internal override void Draw(Brush brush)
    {
        if (Points.Count < 2)
        {
            return;
        }

        bool isPlain = IsPlain && Sprite is null && Color.IsLevel;
        if (!isPlain)
        {
            brush.DrawSurface(Follow().Paint(Color, Sprite?.Frame), ribbon.Outline, Place, Tint, Sprite?.Tile, IsPlain ? null : this);
        }
        else if (Points.Count == 2 && StartWidth == EndWidth)
        {
            brush.DrawLine(Points[0], Points[1], StartWidth, StartColor * Tint, Place);
        }
        else
        {
            brush.DrawShape(Follow().Outline, Place, StartColor * Tint);
        }
    }

    private Ribbon Follow()
    {
        ribbon.Follow(Points, Width, WidthMultiplier, isDetailed: !Width.IsLevel || !Color.IsLevel);
        return ribbon;
    }

    private void SetWidth(float start, float end)
    {
        if (start != StartWidth || end != EndWidth)
        {
            (Width, WidthMultiplier) = (new Curve([(0, start), (1, end)]), 1);
        }
    }

    private void SetColor(Color start, Color end)
    {
        if (start != StartColor || end != EndColor)
        {
            Color = new Gradient([(0, start), (1, end)]);
        }
    }
}
