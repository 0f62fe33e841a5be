using Platform.Sounds;

namespace Tamsel;

/// <summary>Comes out of the lake's mist, and is then slid over the plant.</summary>
public sealed class Level29RainCloud : SlidingUnit
{
    /// <summary>The rain, with its sound.</summary>
    public SceneObject rainParticle = null!;
    public Level29Plant plant = null!;

    /// <summary>From where to where it is over the plant.</summary>
    public Vector2 rainXRange;

    public override void Init(Level level)
    {
        base.Init(level);
        UpdateView(0);
    }

    /// <summary>Shows so much of it, from 0 to 1.</summary>
    public void UpdateView(float t) => sprite!["_MixOpacity"] = Math.Clamp(t, 0, 1);

    public void StartRain()
    {
        IsInactive = false;
        rainParticle.Active = true;
        rainParticle.Get<AudioSource>()!.Play();
    }

    protected override void FrameStep()
    {
        if (level.Flag != Level29.RainCloudFormed)
        {
            return;
        }

        if (Transform.LocalPosition.X >= rainXRange.X && Transform.LocalPosition.X <= rainXRange.Y)
        {
            plant.StartRainning();
        }
        else
        {
            plant.StopRainning();
        }
    }
}
