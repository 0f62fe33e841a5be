using Platform.Sounds;

namespace Tamsel;

/// <summary>Rain that swells and ebbs, and that the wind drives to the left. Its object stands in the middle of the screen and turns with the wind.</summary>
public sealed class RainEffect : SceneComponent
{
    public Particles drops = null!;
    public AudioSource patter = null!;

    /// <summary>From 0, none, to 1.</summary>
    public float intensity;

    /// <summary>Drops a second at full intensity.</summary>
    public float fullRate = 90;

    /// <summary>The strength of the wind, and the one at which it turns the rain by 45 degrees.</summary>
    public float windMain;
    public float galeWind = 3000;

    protected override void FrameStep()
    {
        drops.Rate = intensity * fullRate;
        patter.Volume = intensity;
        Transform.LocalAngles = new Vector3(0, 0, -float.RadiansToDegrees(MathF.Atan(windMain / galeWind)));
    }
}
