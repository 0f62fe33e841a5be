namespace Tamsel;

/// <summary>Shows the lines of a <see cref="DrawingBoard"/> as round strokes, which stay sharp on every screen.</summary>
public sealed class DrawingBoardInk : Renderer
{
    private readonly List<(Vector3 From, Vector3 To, float Width, Color Color)> strokes = new(1024);

    /// <summary>Adds a stroke between two points of the world.</summary>
    public void Add(Vector3 from, Vector3 to, float width, Color color) => strokes.Add((from, to, width, color));

    protected override void Draw(Brush brush)
    {
        foreach ((Vector3 from, Vector3 to, float width, Color color) in strokes)
        {
            brush.DrawLine(from, to, width, color);
        }
    }
}
