namespace Tamsel;

/// <summary>Something that a unit does when a trigger or a script starts its id. Several actions of a unit may share an id.</summary>
public class UnitAction : SceneComponent
{
    public int id;

    /// <summary>Whether it locks the input.</summary>
    public bool disableInput;

    /// <summary>Whether it wins the level.</summary>
    public bool isLevelComplete;

    public override bool AddsUp => true;

    /// <param name="unit">The unit that does it.</param>
    /// <param name="invoker">The unit whose trigger has started it, or null for a script.</param>
    public virtual void Execute(Unit unit, Unit? invoker)
    {
        if (disableInput)
        {
            unit.level.SetInputState(false);
        }

        if (isLevelComplete)
        {
            unit.level.Complete();
        }
    }
}
