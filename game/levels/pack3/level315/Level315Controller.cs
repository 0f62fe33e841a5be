/*
 * Gathers the gates and items below it in StartStep; until then both lists are empty. Level315Kai
 * searches them for what is nearest to him, and Mistake reports a house without a goal.
 */
namespace Tamsel;

/// <summary>Knows all gates and items of the house below it.</summary>
public sealed class Level315Controller : SceneComponent
{
    public List<Level315Gate> gates { get; private set; } = [];

    public List<Level315Item> items { get; private set; } = [];

    public Level315Gate GoalDoor => gates.Find(gate => gate.IsGoal)!;

    protected override string? Mistake => Object.GetAllBelow<Level315Gate>(hiddenToo: true).Exists(gate => gate.IsGoal) ? null : "the house needs a gate that is the goal";

    protected override void StartStep()
    {
        gates = Object.GetAllBelow<Level315Gate>();
        items = Object.GetAllBelow<Level315Item>();
    }
}
