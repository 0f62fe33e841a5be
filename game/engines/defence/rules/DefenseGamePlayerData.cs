namespace Tamsel;

/// <summary>A cannon of the lane defence.</summary>
public sealed record DefenseGamePlayerData
{
    /// <summary>Where a new cannon waits.</summary>
    public const int ReserveSlot = -1;

    /// <summary>Where a new laser waits.</summary>
    public const int LaserSlot = -2;

    public Type type;

    /// <summary>Its column, or the slot in which it waits.</summary>
    public int pos;

    /// <summary>0 in the position after it was merged or lost; then it is gone.</summary>
    public int attack;

    /// <summary>The turn of the first position that holds it.</summary>
    public int id;

    public enum Type
    {
        /// <summary>Hits the nearest enemy of its column.</summary>
        Normal,

        /// <summary>Hits all enemies of its column.</summary>
        Laser,
    }

    /// <summary>A cannon as it comes into the game.</summary>
    public static DefenseGamePlayerData New(Type type, int id) =>
        new() { type = type, pos = type == Type.Laser ? LaserSlot : ReserveSlot, attack = 1, id = id };

    public DefenseGamePlayerData Copy() => this with { };
}
