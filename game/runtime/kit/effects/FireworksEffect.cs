using Platform.Sounds;

namespace Tamsel;

/// <summary>Sets off fireworks at random points of an area, once <see cref="Play"/> has been called.</summary>
public sealed class FireworksEffect : SceneComponent
{
    public SceneObject fireworksParticleTemplate = null!;
    public Sound fireworksSound = null!;
    public BoxCollider targetCol = null!;

    /// <summary>The least and the most seconds from one to the next.</summary>
    public Vector2 interval = new(1, 3);

    private float time;
    private bool isPlaying;

    public void Play()
    {
        isPlaying = true;
        Next();
    }

    protected override void FrameStep()
    {
        time -= World.FrameTime;
        if (isPlaying && time <= 0)
        {
            ShiningEffect.Spawn(fireworksParticleTemplate, Object, targetCol.Bounds);
            SoundManager.Instance.PlaySE(fireworksSound);
            Next();
        }
    }

    private void Next() => time = World.Decoration.Range(interval);
}
