namespace Quorvik.Module;

/// <summary>Asks whether the player has silenced the whole device.</summary>
public sealed class GetSystemVolume
{
    public bool IsMuteVolume() => World.Current.Device.IsMuted;
}
