using Quorvik.Module;

namespace Tamsel;

/// <summary>Answers a player who obeys the goblin's card and turns the sound off.</summary>
public sealed class Level85Hush : SceneComponent
{
    private readonly GetSystemVolume volume = new();
    private bool wasSilent;

    private bool IsSilent => volume.IsMuteVolume() || SoundManager.Instance.IsSeMute();

    protected override void StartStep() => wasSilent = IsSilent;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (IsSilent && !wasSilent && !level.disableInput)
        {
            level.Announce("Obeyed");
        }

        wasSilent = IsSilent;
    }
}
