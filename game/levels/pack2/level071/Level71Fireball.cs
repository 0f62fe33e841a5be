using Platform.Sounds;

namespace Tamsel;

/// <summary>A fireball that hovers until it has lit one arrow, or shrinks away in its last second.</summary>
public sealed class Level71Fireball : SceneComponent
{
    private const float time = 5;

    public Sound sound = null!;

    private float t;

    protected override void FrameStep()
    {
        t += World.FrameTime;
        Transform.LocalScale = new Vector3(Math.Clamp(time - t, 0, 1));
        if (t > time)
        {
            Object.Destroy();
        }
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Get<Level71Arrow>() is { } arrow)
        {
            arrow.Fire();
            GameController.Instance.VibrationPop();
            SoundManager.Instance.PlaySE(sound);
            Object.Destroy();
        }
    }
}
