namespace Tamsel;

/// <summary>Draws the inside of a test tube, measured from its foot. The layers stay level when it leans, and slide to its mouth when it is
/// tipped over. They are plain shapes, since twelve tubes through a shader would be too slow without a graphics card.</summary>
public sealed class TubeLiquid : Renderer
{
    /// <summary>The sign in each layer, bottom first.</summary>
    public List<SpriteRenderer> signs = [];

    private const float Radius = 0.7f;
    private const float Mouth = 4;
    private const float LayerHeight = 0.82f;

    /// <summary>The lowest layer is higher by this much, because it is round.</summary>
    private const float Dregs = 0.2f;
    private const float SloshTime = 0.9f;

    private static readonly Color Air = new(0.75f, 0.85f, 1, 0.16f);

    private static readonly Vector2[] Inside = [new(Radius, Mouth), new(-Radius, Mouth),
        .. Enumerable.Range(8, 9).Select(i => Radius * new Vector2(MathF.Cos(i * MathF.PI / 8), 1 + MathF.Sin(i * MathF.PI / 8)))];

    private readonly Color[] colors = new Color[TubeData.NumColor];
    private float volume;
    private float inflow;
    private float sloshEnd;

    public void SetLayer(int layer, Color color, Sprite? sign) => (colors[layer], signs[layer].Sprite) = (color, sign);

    /// <param name="layers">How much it holds, from 0 to 4.</param>
    /// <param name="inflow">How thick a stream runs into it, from 0 to 1.</param>
    public void SetVolume(float layers, float inflow = 0)
    {
        (volume, this.inflow) = (layers, inflow);
        PlaceSigns();
    }

    public void Slosh() => sloshEnd = World.Time + SloshTime;

    protected override void FrameStep()
    {
        if (World.Time < sloshEnd)
        {
            PlaceSigns();
        }
    }

    protected override void Draw(Brush brush)
    {
        Matrix3x2 place = Transform.Flat;
        (Vector2 up, float tipped, float slide) = Lean();
        float level = -1.1f * up.X * up.Y / ((up.Y * up.Y) + 0.1f); // the slope of a level line, kept finite while the tube lies flat
        float unrest = MathF.Max(0, sloshEnd - World.Time) / SloshTime;
        float wave = (0.4f * unrest * unrest * MathF.Sin(unrest * 20)) + (0.12f * inflow * MathF.Sin(World.Time * 30));
        float surface = HeightOf(volume) + slide;
        DrawBand(brush, place, tipped > 0 || volume == 0 ? -1 : surface - 0.4f, 0, Mouth, 0, Air);
        int top = (int)MathF.Ceiling(volume) - 1;
        for (int layer = 0; layer <= top; layer++)
        {
            // Each reaches a little under the next, so that no seam shows.
            float from = HeightOf(layer) + slide - (layer == 0 ? 1 - tipped : 0);
            float to = layer == top ? surface + (2 * tipped) : MathF.Min(HeightOf(layer + 1) + slide + 0.15f, surface + (2 * tipped));
            DrawBand(brush, place, from, level + (wave * 0.3f), to, level + (layer == top ? wave : wave * 0.3f), colors[layer]);
        }

        if (top >= 0 && tipped == 0)
        {
            Color foam = Color.Lerp(colors[top], Color.White, 0.45f);
            DrawBand(brush, place, surface - 0.07f, level + wave, surface + 0.02f, level + wave, foam);
            DrawStream(brush, place, surface, colors[top], foam);
        }
    }

    private static float HeightOf(float layers) => (layers * LayerHeight) + (Dregs * MathF.Min(layers, 1));

    /// <summary>Fills the inside between two lines, each given by its height in the middle and its slope.</summary>
    private static void DrawBand(Brush brush, Matrix3x2 place, float from, float fromSlope, float to, float toSlope, Color color)
    {
        Span<Vector2> above = Cut(Inside, from, fromSlope, 1, stackalloc Vector2[Inside.Length + 2]);
        brush.DrawPolygon(Cut(above, to, toSlope, -1, stackalloc Vector2[Inside.Length + 4]), place, color);
    }

    /// <summary>The part of a convex shape above a line (side 1) or below it (-1).</summary>
    private static Span<Vector2> Cut(scoped ReadOnlySpan<Vector2> shape, float height, float slope, int side, Span<Vector2> part)
    {
        float Depth(Vector2 point) => side * (point.Y - height - (slope * point.X));
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            (Vector2 a, Vector2 b) = (shape[i], shape[(i + 1) % shape.Length]);
            if (Depth(a) >= 0)
            {
                part[count++] = a;
            }

            if (Depth(a) >= 0 != Depth(b) >= 0)
            {
                part[count++] = Vector2.Lerp(a, b, Depth(a) / (Depth(a) - Depth(b)));
            }
        }

        return part[..count];
    }

    /// <summary>Where up is for the tube, how far it is tipped over from 0 to 1, and how far the liquid has slid towards the mouth.</summary>
    private (Vector2 Up, float Tipped, float Slide) Lean()
    {
        var up = Vector2.Normalize(new Vector2(Transform.Flat.M12, Transform.Flat.M22));
        float tipped = Math.Clamp(0.4f - up.Y, 0, 0.8f) / 0.8f;
        return (up, tipped, tipped * (Mouth + 0.3f - HeightOf(volume)));
    }

    /// <summary>A sign grows and shrinks with its layer, and is gone before it would slide out of the mouth.</summary>
    private void PlaceSigns()
    {
        float slide = Lean().Slide;
        for (int layer = 0; layer < signs.Count; layer++)
        {
            float filled = Math.Clamp(volume - layer, 0, 1);
            float height = HeightOf(layer + filled) - (filled * LayerHeight / 2) + slide - 0.04f;
            float size = MathF.Min(filled, (Mouth - height) * 2);
            signs[layer].Enabled = size > 0.3f && signs[layer].Sprite is not null;
            (signs[layer].Transform.LocalPosition, signs[layer].Transform.LocalScale) = (new Vector3(0, height, 0), new Vector3(size, size, 1));
        }
    }

    /// <summary>The stream from the lip of the tube above, and the drops that leap up where it lands.</summary>
    private void DrawStream(Brush brush, Matrix3x2 place, float surface, Color color, Color foam)
    {
        if (inflow <= 0)
        {
            return;
        }

        (Vector3 lip, Vector3 bend) = (new(-0.24f, Mouth + 0.72f, 0), new(0, Mouth + 0.25f, 0));
        brush.DrawLine(lip, bend, 0.4f * inflow, color, place);
        brush.DrawLine(bend, new Vector3(0.04f, surface + 0.05f, 0), 0.3f * inflow, color, place);
        for (int drop = 0; drop < 4; drop++)
        {
            float age = ((World.Time * 3.5f) + (drop * 0.27f)) % 1;
            Vector3 at = new((drop % 2 == 0 ? 1 : -1) * (0.15f + (0.4f * age)), surface + (1.8f * age * (1 - age)), 0);
            brush.DrawLine(at, at + new Vector3(0, 0.02f, 0), 0.17f * inflow, foam, place);
        }
    }
}
