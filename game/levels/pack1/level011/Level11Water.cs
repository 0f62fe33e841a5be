namespace Tamsel;

/// <summary>Water that fills a room. It stops when the outlet has been held shut for long enough.</summary>
public sealed class Level11Water : RisingWater
{
    /// <summary>The share of the full rise at which the level is lost.</summary>
    private const float FinishRatio = 0.7f;

    /// <summary>The seconds in which a dry outlet recovers.</summary>
    private const float increaseWaterTime = 3;

    /// <summary>What shows the falling water: as high as that falls, as wide as it flows.</summary>
    public Transform WaterFallMask = null!;
    public SceneObject SplashParticle = null!;
    public SceneObject SplashParticleOutlet = null!;
    public Level11WaterTarget knight = null!;
    public SceneObject knightSweat = null!;

    /// <summary>What else stands in the water.</summary>
    public List<Level11WaterTarget> objs = [];

    public float WaterFallScaleStart;
    public float WaterFallScaleEnd;
    public float SplashParticleStart;
    public float SplashParticleEnd;

    /// <summary>The seconds in which a held outlet runs dry.</summary>
    public float HoldAndStopTime = 10;

    private float waterFallDefaultScaleX;

    /// <summary>Whether the outlet is held.</summary>
    public bool IsReducingWaterfall { get; set; }

    protected override void StartStep()
    {
        base.StartStep();
        waterFallDefaultScaleX = WaterFallMask.LocalScale.X;
    }

    protected override void Rise(float progress)
    {
        float height = MathF.Min(progress, 1);
        WaterFallMask.LocalScale = WaterFallMask.LocalScale with { Y = float.Lerp(WaterFallScaleStart, WaterFallScaleEnd, height) };
        Transform splash = SplashParticle.Transform;
        splash.LocalPosition = splash.LocalPosition with { Y = float.Lerp(SplashParticleStart, SplashParticleEnd, height) };
        knight.UpdateFader(progress);
        foreach (Level11WaterTarget thing in objs)
        {
            thing.UpdateFader(progress);
        }
    }

    protected override void Flow()
    {
        SetFlow(IsReducingWaterfall
            ? MathF.Max(waterAmount - (World.FrameTime / HoldAndStopTime), 0)
            : MathF.Min(waterAmount + (World.FrameTime / increaseWaterTime), 1));
        WaterFallMask.LocalScale = WaterFallMask.LocalScale with { X = waterFallDefaultScaleX * waterAmount };
        if (waterAmount <= 0)
        {
            Complete();
        }
        else if (HasReached(FinishRatio))
        {
            Fail();
        }
    }

    protected override void Complete()
    {
        knight.level.EndDrag(); // the dry outlet stops squirting
        base.Complete();
        SplashParticle.Active = false;
        SplashParticleOutlet.Active = false;
        knightSweat.Active = false;
        knight.PlayAnim("Complete");
    }
}
