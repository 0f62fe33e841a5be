namespace Tamsel;

/// <summary>The wheel of colours, for levels in which they are mixed.</summary>
public sealed class ColorController : SceneSingleton<ColorController>
{
    /// <summary>All around the wheel.</summary>
    public List<ColorSet> colors = [];

    public ColorController() => m_dontDestroyOnLoad = false;

    public ColorSet GetColorSet(int index) => colors[index];

    public ColorSet? GetColorSetById(int id) => colors.Find(set => set.id == id);

    /// <summary>So many steps further round the wheel, at most once around.</summary>
    public ColorSet NextColorSet(ColorSet color, int step) => colors[(colors.IndexOf(color) + step + colors.Count) % colors.Count];

    public ColorSet OppositeColor(ColorSet color) => NextColorSet(color, colors.Count / 2);

    /// <summary>How many steps lead from b forwards to a.</summary>
    public int GetDiff(int a, int b) => a < b ? a - b + colors.Count : a - b;

    /// <summary>Half way from b forwards to a, or just before that.</summary>
    public int GetAverage(int a, int b) => (b + (GetDiff(a, b) / 2)) % colors.Count;

    /// <summary>Half way between two colours on the shorter side of the wheel.</summary>
    public ColorSet MixedColor(ColorSet a, ColorSet b)
    {
        (int i, int j) = (colors.IndexOf(a), colors.IndexOf(b));
        return colors[GetDiff(i, j) < GetDiff(j, i) ? GetAverage(i, j) : GetAverage(j, i)];
    }

    /// <summary>What light must be added to a colour to get another.</summary>
    public Color DivideColor(Color divisor, Color dividend)
    {
        static float Divide(float by, float part) => by > 0 ? part / by : 0;
        return new Color(Divide(divisor.R, dividend.R), Divide(divisor.G, dividend.G), Divide(divisor.B, dividend.B), Divide(divisor.A, dividend.A));
    }
}
