namespace Tamsel;

/// <summary>Names an action by its unit and its id.</summary>
public sealed class TargetAction
{
    public Unit unit = null!;
    public int id;
}
