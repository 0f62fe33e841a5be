namespace Tamsel;

/// <summary>The horns in the orchestra pit show whether the sound is on: they play the state "Default", or "Corked".</summary>
public sealed class Level247Band : SceneComponent
{
    public Level247Controller controller = null!;

    private bool isCorked;

    protected override void FrameStep()
    {
        bool isSilent = controller.IsMute();
        if (isSilent != isCorked && !GameController.Instance.level.disableInput)
        {
            isCorked = isSilent;
            Get<ClipPlayer>()!.Play(isSilent ? "Corked" : "Default");
        }
    }
}
