namespace Tamsel;

/// <summary>The horns in the orchestra pit show whether the sound is on: they play the state "Default", or "Corked".</summary>
public sealed class Level247Band : SceneComponent
{
    private bool isCorked;

    protected override void FrameStep()
    {
        // The volume of the system is left out: asking for it takes too long for every frame.
        bool isSilent = SoundManager.Instance.IsBGMMute() || World.Device.IsSilenced;
        if (isSilent != isCorked && !GameController.Instance.level.disableInput)
        {
            isCorked = isSilent;
            Get<ClipPlayer>()!.Play(isSilent ? "Corked" : "Default");
        }
    }
}
