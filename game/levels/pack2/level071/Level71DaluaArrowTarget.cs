/*
 * Passes a hit by an arrow on this target straight to Dalua.
 */
namespace Tamsel;

/// <summary>Where arrows meet Dalua.</summary>
public sealed class Level71DaluaArrowTarget : ArrowTarget
{
    public Level71Dalua dalua = null!;

    protected override void OnArrowHit() => dalua.OnArrowHit();
}
