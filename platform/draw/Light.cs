using System.Globalization;
using System.Numerics;
using Platform.Resources;

namespace Platform.Draw;

/// <summary>An hour or a weather in which a place is seen: a row of Lights.tsv. It changes the colours before a picture is
/// rasterised, so it takes no time while the game runs.</summary>
/// <param name="Name">What scenes and art call it.</param>
/// <param name="Saturation">How much of their own colour things keep.</param>
/// <param name="Dark">What black becomes.</param>
/// <param name="Middle">What grey becomes.</param>
/// <param name="Bright">What white becomes.</param>
/// <param name="Haze">The colour in which far layers fade, and how much.</param>
/// <param name="HasLamps">Whether lamps and windows glow.</param>
/// <param name="StandIns">The art that takes the place of parts: "NightSky" that of "Sky".</param>
internal sealed record Light(string Name, float Saturation, Color Dark, Color Middle, Color Bright, Color Haze, bool HasLamps, Drawing StandIns)
{
    /// <summary>The light in which all art is painted.</summary>
    public const string Day = "day";

    public static Light Read(string[] row, Drawing standIns)
    {
        Color At(int column) => Color.Parse(row[column]) ?? throw new FormatException($"'{row[column]}' is not a colour");
        return new Light(row[0], float.Parse(row[1], CultureInfo.InvariantCulture), At(2), At(3), At(4), At(5), row[6] == "yes", standIns);
    }

    /// <summary>Whether a list of lights, as art writes it, names this one.</summary>
    public static bool IsAmong(Light? light, string names) => ValueReader.Words(names).Contains(light?.Name ?? Day);

    public string StandInFor(string part) => char.ToUpperInvariant(Name[0]) + Name[1..] + part;

    /// <param name="color">As it is by day.</param>
    /// <param name="distance">From 0 on the floor to 1 in the sky.</param>
    public Color Shine(Color color, float distance)
    {
        float grey = (0.3f * color.R) + (0.59f * color.G) + (0.11f * color.B);
        Vector4 own = Vector4.Clamp(Vector4.Lerp(new Vector4(grey), color.ToVector(), Saturation), Vector4.Zero, Vector4.One);
        Vector4 shaded = Vector4.Lerp(Dark.ToVector(), Middle.ToVector(), Vector4.Min(own * 2, Vector4.One));
        Vector4 lit = Vector4.Lerp(shaded, Bright.ToVector(), Vector4.Max((own * 2) - Vector4.One, Vector4.Zero));
        return Color.Lerp(new Color(lit), Haze, Haze.A * distance) with { A = color.A };
    }
}
