namespace Tamsel;

/// <summary>A tile of a tactics board on which nobody can stand.</summary>
public sealed record TacticsObstacleData
{
    public Type type;
    public Cell pos;

    public enum Type
    {
        /// <summary>Lines pass over it.</summary>
        Hole = 1,

        /// <summary>Lines end before it.</summary>
        Rock,
    }
}
