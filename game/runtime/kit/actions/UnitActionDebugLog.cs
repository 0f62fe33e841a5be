namespace Tamsel;

/// <summary>Holds a note for whoever reads the scene, and does nothing.</summary>
public sealed class UnitActionDebugLog : UnitAction
{
    public string message = "Log";

    public override void Execute(Unit unit, Unit? invoker)
    {
    }
}
