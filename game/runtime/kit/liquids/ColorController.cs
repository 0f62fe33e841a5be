namespace Tamsel;

/// <summary>The wheel of colours, for levels in which they are mixed.</summary>
public sealed class ColorController : SceneSingleton<ColorController>
{
    /// <summary>The colours, in their order around the wheel.</summary>
    public List<ColorSet> colors = [];

    public ColorController() => m_dontDestroyOnLoad = false;

    public ColorSet GetColorSet(int index) => colors[index];

    public ColorSet? GetColorSetById(int id) => colors.Find(set => set.id == id);

    /// <summary>The colour so many steps further round the wheel; backwards, at most one full round.</summary>
    public ColorSet NextColorSet(ColorSet color, int step) => colors[(colors.IndexOf(color) + step + colors.Count) % colors.Count];

    public ColorSet OppositeColor(ColorSet color) => NextColorSet(color, colors.Count / 2);

    /// <summary>How many steps lead from b forwards to a.</summary>
    public int GetDiff(int a, int b) => a < b ? a - b + colors.Count : a - b;

    /// <summary>The index half way from b forwards to a, rounded down.</summary>
    public int GetAverage(int a, int b) => (b + (GetDiff(a, b) / 2)) % colors.Count;

    /// <summary>Half way between two colours on the shorter side of the wheel.</summary>
    public ColorSet MixedColor(ColorSet a, ColorSet b)
    {
        (int i, int j) = (colors.IndexOf(a), colors.IndexOf(b));
        return colors[GetDiff(i, j) < GetDiff(j, i) ? GetAverage(i, j) : GetAverage(j, i)];
    }

    /// <summary>The tint that turns the colour <paramref name="divisor"/> into <paramref name="dividend"/> when they are multiplied.</summary>
    public Color DivideColor(Color divisor, Color dividend)
    {
        static float Divide(float by, float part) => by > 0 ? part / by : 0;
        return new Color(Divide(divisor.R, dividend.R), Divide(divisor.G, dividend.G), Divide(divisor.B, dividend.B), Divide(divisor.A, dividend.A));
    }
}
