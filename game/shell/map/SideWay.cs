using Tamsel.Data;

namespace Tamsel;

/// <summary>A trail that leaves the road for a bonus stage.</summary>
/// <param name="Bonus">The stage at its end.</param>
/// <param name="Row">The row it begins in.</param>
/// <param name="X">Where it runs.</param>
/// <param name="IsDownhill">Whether it leads down, because above the road another chapter begins.</param>
internal sealed record SideWay(LevelData Bonus, MapRow Row, float X, bool IsDownhill)
{
    public float End => Row.Road + (IsDownhill ? -165 : 262);

    /// <summary>The row on whose hill it ends.</summary>
    public int Hill => Row.Index + (IsDownhill ? 0 : 1);
}
