namespace Tamsel;

/// <summary>A picture of the sphinx's sums, and the number that it stands for.</summary>
public sealed class Level117Node
{
    public int id;
    public Sprite sprite = null!;
    public int num;
}
