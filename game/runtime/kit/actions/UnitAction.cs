namespace Tamsel;

/// <summary>Something that can happen to a thing. Triggers and scripts set it off by its number; a thing may have several with the same.</summary>
public class UnitAction : SceneComponent
{
    public int id;

    /// <summary>Whether the player can touch nothing from then on.</summary>
    public bool disableInput;

    /// <summary>Whether the level is won by it.</summary>
    public bool isLevelComplete;

    public override bool AddsUp => true;

    /// <param name="unit">The thing it happens to.</param>
    /// <param name="invoker">The thing that has set it off, if it was one.</param>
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
