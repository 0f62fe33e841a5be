namespace Tamsel;

/// <summary>Moves the unit under the finger and starts dragging it.</summary>
public sealed class UnitActionForceStartDrag : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker) => unit.ForceStartDrag();
}
