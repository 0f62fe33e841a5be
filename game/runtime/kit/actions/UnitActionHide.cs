/*
 * Deactivates its own object, leaving disableInput and isLevelComplete without effect.
 */
namespace Tamsel;

/// <summary>Hides the thing.</summary>
public sealed class UnitActionHide : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker) => Object.Active = false;
}
