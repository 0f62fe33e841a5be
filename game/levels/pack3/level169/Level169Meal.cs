namespace Tamsel;

/// <summary>What one order asks for, in any order.</summary>
public sealed class Level169Meal
{
    public List<Level169Food.Type> types = [];
}
