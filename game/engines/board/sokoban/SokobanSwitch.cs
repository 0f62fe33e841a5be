namespace Tamsel;

/// <summary>A switch in the floor of a <see cref="SokobanCastle"/>.</summary>
public sealed class SokobanSwitch : SokobanTarget
{
    public SokobanSwitchTarget switchTarget = null!;
}
