namespace Tamsel;

/// <summary>Draws the paper disc of the sky around its object: day above, night below and strips of dusk between them. They are plain shapes,
/// since a turning picture or a shader of this size would be too slow without a graphics card.</summary>
public sealed class Level275Disc : Renderer
{
    public Color dayColor;
    public Color rayColor;
    public Color nightColor;
    public Color starColor;

    /// <summary>The strips from the day's side to the night's.</summary>
    public List<Color> duskColors = [];

    /// <summary>It reaches the corners of the screen.</summary>
    private const float Radius = 15;
    private const float StripWidth = 0.7f;
    private const int Rays = 13;
    private const int Stars = 70;

    private static readonly Vector2[] Half = [new(-Radius, 0), new(Radius, 0), new(Radius, Radius), new(-Radius, Radius)];
    private static readonly Vector2[] Ray = [default, Toward(0) * Radius, Toward(MathF.PI / Rays) * Radius];
    private static readonly Vector2[] Star = [.. Enumerable.Range(0, 8).Select(i => Toward(i * MathF.PI / 4) * (i % 2 == 0 ? 1 : 0.35f))];

    private static readonly Vector2[] Strip = [new(Radius, 0), new(-Radius, 0),
        .. Enumerable.Range(-60, 121).Select(i => new Vector2(i * Radius / 60, -StripWidth - (0.3f * MathF.Abs(MathF.Sin(i * MathF.PI / 8)))))];

    protected override void Draw(Brush brush)
    {
        Matrix3x2 place = Transform.Flat;
        brush.DrawPolygon(Half, Matrix3x2.CreateRotation(MathF.PI) * place, nightColor);
        brush.DrawPolygon(Half, place, dayColor);
        for (int i = 0; i < Rays; i += 2)
        {
            brush.DrawPolygon(Ray, Matrix3x2.CreateRotation(i * MathF.PI / Rays) * place, rayColor);
        }

        // Steps of the golden ratio spread the stars evenly and without a pattern.
        for (int i = 1; i <= Stars; i++)
        {
            Vector2 at = Toward(-MathF.PI * (i * 0.618f % 1)) * Radius * MathF.Sqrt((float)i / Stars);
            brush.DrawPolygon(Star, Matrix3x2.CreateScale(0.14f + (i % 3 * 0.08f)) * Matrix3x2.CreateTranslation(at) * place, starColor);
        }

        for (int i = duskColors.Count - 1; i >= 0; i--)
        {
            brush.DrawPolygon(Strip, Matrix3x2.CreateTranslation(i % 2, ((duskColors.Count / 2f) - i) * StripWidth) * place, duskColors[i]);
        }
    }

    private static Vector2 Toward(float radians) => new(MathF.Cos(radians), MathF.Sin(radians));
}
