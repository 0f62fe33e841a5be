using Platform.Sounds;

namespace Tamsel;

/// <summary>Lets the place of a level sound all the time, if the player wants to hear effects when it begins.</summary>
public sealed class LoopSoundController : SceneComponent
{
    public AudioSource audioSource = null!;

    protected override void StartStep()
    {
        if (!SoundManager.Instance.IsSeMute())
        {
            audioSource.Play();
        }
    }
}
