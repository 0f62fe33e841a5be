namespace Tamsel;

/// <summary>One fork of the maze in <see cref="Level39"/>.</summary>
public sealed class Level39Map
{
    public int id;
    public Sprite? leftGargoyle;
    public Sprite? rightGargoyle;

    /// <summary>The ids of the maps to which its two ways lead.</summary>
    public int leftTo;
    public int rightTo;

    public bool isGoal;
    public bool isStart;
}
