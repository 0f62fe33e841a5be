namespace Tamsel;

/// <summary>How many enemies of a generated stage get a type.</summary>
public sealed class DefenseGameEnemyInfo
{
    public DefenseGameEnemyData.Type type;
    public int num;
}
