namespace Tamsel;

/// <summary>Answers a player who obeys the goblin's card and turns the sound off.</summary>
public sealed class Level85Hush : SceneComponent
{
    private bool wasSilent;

    /// <summary>The volume of the system is left out: its first answer comes after the level has begun, and would look like obedience.</summary>
    private bool IsSilent => World.Device.IsSilenced || SoundManager.Instance.IsSeMute();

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
