namespace Tamsel;

/// <summary>A remark of the author. Nothing happens.</summary>
public sealed class UnitActionDebugLog : UnitAction
{
    public string message = "Log";

    public override void Execute(Unit unit, Unit? invoker)
    {
    }
}
