using Platform.Sounds;

namespace Tamsel;

/// <summary>Plays a level's background sound, unless sound effects are muted when the level begins.</summary>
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
