namespace Tamsel;

/// <summary>Puts the thing under the finger, which drags it from then on.</summary>
public sealed class UnitActionForceStartDrag : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker) => unit.ForceStartDrag();
}
