namespace Tamsel;

/// <summary>Steams in the sun, until its mist has become a rain cloud.</summary>
public sealed class Level29Lake : SceneComponent
{
    /// <summary>The seconds of sun that make the cloud.</summary>
    private const float sunSpotTime = 4;

    /// <summary>The seconds that do not count, each time the sun arrives.</summary>
    private const float waitTime = 1;

    public SceneObject mistParticle = null!;
    public Level29RainCloud rainCloud = null!;

    private bool isSunSpotting;
    private float time;
    private float wTime;

    public void StartSunSpot()
    {
        if (!isSunSpotting)
        {
            wTime = 0;
            mistParticle.Active = isSunSpotting = true;
        }
    }

    public void StopSunSpot() => mistParticle.Active = isSunSpotting = false;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (!isSunSpotting || level.Flag != Level29.GrownBySun)
        {
            return;
        }

        wTime += World.FrameTime;
        if (wTime < waitTime)
        {
            return;
        }

        time += World.FrameTime;
        rainCloud.UpdateView(time / sunSpotTime);
        if (time >= sunSpotTime)
        {
            level.SetFlag(Level29.RainCloudFormed);
            rainCloud.StartRain();
            StopSunSpot();
        }
    }
}
