using Tamsel;

namespace Tests;

/// <summary>An action that only writes down who has set it off.</summary>
public sealed class Jot : UnitAction
{
    public override void Execute(Unit unit, Unit? invoker) => World.Own<List<string>>().Add($"{unit.Object} {id} by {invoker?.Object}");
}
