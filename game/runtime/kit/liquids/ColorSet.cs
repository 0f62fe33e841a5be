namespace Tamsel;

/// <summary>A colour of the wheel.</summary>
public sealed class ColorSet
{
    public int id;
    public Color color;
}
