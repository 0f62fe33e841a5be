/*
 * Activates its own object, leaving disableInput and isLevelComplete without effect.
 */
namespace Tamsel;

/// <summary>Shows the thing.</summary>
public sealed class UnitActionShow : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker) => Object.Active = true;
}
