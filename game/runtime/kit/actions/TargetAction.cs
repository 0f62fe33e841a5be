namespace Tamsel;

/// <summary>An action of a thing, by its number.</summary>
public sealed class TargetAction
{
    public Unit unit = null!;
    public int id;
}
