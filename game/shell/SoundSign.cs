namespace Tamsel;

/// <summary>Shows for a moment that the M key has turned the sound off or on, also while time stands still. On is on, even if the switch
/// of the settings was off.</summary>
public sealed class SoundSign : SceneComponent
{
    public SceneObject off = null!;
    public SceneObject on = null!;

    private const int Frames = 75;

    private bool isOff;
    private int left;

    protected override void FrameStep()
    {
        if (isOff && !World.Device.IsSilenced)
        {
            SoundManager.Instance.SetBGMMute(false);
            SoundManager.Instance.SetSeMute(false);
        }

        left = World.Device.IsSilenced == isOff ? Math.Max(0, left - 1) : Frames;
        isOff = World.Device.IsSilenced;
        (off.Active, on.Active) = (left > 0 && isOff, left > 0 && !isOff);
    }
}
