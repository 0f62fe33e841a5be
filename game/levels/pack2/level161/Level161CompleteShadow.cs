using Platform.Sounds;

namespace Tamsel;

/// <summary>A shadow of the night that dissolves in a closing scene and leaves something in its place.</summary>
public sealed class Level161CompleteShadow : SceneComponent
{
    public NoiseDead noiseDead = null!;
    public SceneObject particle = null!;
    public float delay = 1;
    public Sound? sound;

    protected override void StartStep()
    {
        noiseDead.Dead(2, delay, isSetInactive: true);
        StartRoutine(GameController.Instance.CoDelayedAction(Reveal, delay));
    }

    private void Reveal()
    {
        particle.Active = true;
        if (sound is not null)
        {
            SoundManager.Instance.PlaySE(sound);
        }
    }
}
