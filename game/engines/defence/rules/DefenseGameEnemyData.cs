using System.Text.Json.Serialization;

namespace Tamsel;

/// <summary>An enemy of the lane defence, as it arrives or as it stands on the board.</summary>
public sealed record DefenseGameEnemyData
{
    public Type type;
    public int life;

    /// <summary>Its column, from the left.</summary>
    public int line;

    /// <summary>The turn at whose start it stands on the board.</summary>
    public int turn;

    /// <summary>How many rows it has come down.</summary>
    public int step;
    public int id;

    public enum Type
    {
        Normal,

        /// <summary>The same as <see cref="Normal"/>.</summary>
        Bomb,

        /// <summary>The cannon that sinks it loses one attack.</summary>
        PowerDown,

        /// <summary>The cannon that sinks it gains one attack.</summary>
        Powerup,

        /// <summary>A cannon loses as much attack as it deals to it.</summary>
        Repel,
    }

    /// <summary>Whether it is the hidden star of a level, which does no harm and stays on the board when it is beaten.</summary>
    [JsonIgnore]
    public bool hasStar { get; init; }

    public DefenseGameEnemyData Copy() => this with { };
}
