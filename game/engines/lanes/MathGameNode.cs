namespace Tamsel;

/// <summary>One item of a number run, written <c>1 Sub 5 true</c>: its wave, its kind, its number, and whether it is an enemy.</summary>
public sealed class MathGameNode
{
    public int id;
    public MathGameItem.Type type;
    public int val;
    public bool isEnemy;
}
