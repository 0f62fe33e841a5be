using Platform.Scene;
using Platform.Sounds;
using Quorvik.Engine;

namespace Tamsel;

/// <summary>Water that fills a room. It stops when the outlet has been held shut for long enough, and then drains away. Pairs are the
/// values at an empty room and at the full rise.</summary>
public sealed class Level11Water : SceneComponent
{
    /// <summary>The share of the full rise at which the level is lost.</summary>
    private const float FinishRatio = 0.7f;

    /// <summary>The seconds in which a dry outlet recovers.</summary>
    private const float increaseWaterTime = 3;

    /// <summary>The surface.</summary>
    public Transform WaterTop = null!;

    /// <summary>What shows the falling water: as high as that falls, as wide as it flows.</summary>
    public Transform WaterFallMask = null!;
    public SceneObject SplashParticle = null!;
    public SceneObject SplashParticleOutlet = null!;
    public Level11WaterTarget knight = null!;
    public SceneObject knightSweat = null!;

    /// <summary>What else stands in the water.</summary>
    public List<Level11WaterTarget> objs = [];

    public float WaterScaleStart;
    public float WaterScaleEnd;
    public float WaterTopPositionStart;
    public float WaterTopPositionEnd;
    public float WaterFallScaleStart;
    public float WaterFallScaleEnd;
    public float SplashParticleStart;
    public float SplashParticleEnd;

    /// <summary>The seconds to the full rise.</summary>
    public float FinishTime = 30;

    /// <summary>The seconds in which a held outlet runs dry.</summary>
    public float HoldAndStopTime = 10;

    private AudioSource audioSource = null!;
    private float time;
    private float waterAmount = 1;
    private float waterFallDefaultScaleX;
    private bool isFinished;
    private bool isFailed;

    /// <summary>Whether the outlet is held.</summary>
    public bool IsReducingWaterfall { get; set; }

    /// <summary>The water stays as it is.</summary>
    public void ForceStop() => isFailed = true;

    protected override void StartStep()
    {
        waterFallDefaultScaleX = WaterFallMask.LocalScale.X;
        audioSource = Get<AudioSource>()!;
        if (!SoundManager.Instance.IsSeMute())
        {
            audioSource.Play();
        }
    }

    protected override void FrameStep()
    {
        if (isFailed)
        {
            return;
        }

        time = isFinished ? MathF.Max(time - World.FrameTime, 0) : time + (World.FrameTime * waterAmount);
        Rise(time / FinishTime);
        if (!isFinished)
        {
            Flow();
        }
    }

    private void Rise(float progress)
    {
        float height = MathF.Min(progress, 1);
        Transform.LocalScale = Transform.LocalScale with { Y = float.Lerp(WaterScaleStart, WaterScaleEnd, height) };
        WaterTop.Position = WaterTop.Position with { Y = float.Lerp(WaterTopPositionStart, WaterTopPositionEnd, height) };
        WaterFallMask.LocalScale = WaterFallMask.LocalScale with { Y = float.Lerp(WaterFallScaleStart, WaterFallScaleEnd, height) };
        Transform splash = SplashParticle.Transform;
        splash.LocalPosition = splash.LocalPosition with { Y = float.Lerp(SplashParticleStart, SplashParticleEnd, height) };
        knight.UpdateFader(progress);
        foreach (Level11WaterTarget thing in objs)
        {
            thing.UpdateFader(progress);
        }
    }

    private void Flow()
    {
        waterAmount = IsReducingWaterfall
            ? MathF.Max(waterAmount - (World.FrameTime / HoldAndStopTime), 0)
            : MathF.Min(waterAmount + (World.FrameTime / increaseWaterTime), 1);
        audioSource.Volume = waterAmount;
        WaterFallMask.LocalScale = WaterFallMask.LocalScale with { X = waterFallDefaultScaleX * waterAmount };
        if (waterAmount <= 0)
        {
            Complete();
        }
        else if (time >= FinishTime * FinishRatio)
        {
            isFailed = true;
            GameController.Instance.level.SetInputState(false);
            GameController.Instance.level.Failed(GameController.Instance.ReloadLevel);
        }
    }

    private void Complete()
    {
        isFinished = true;
        GameController.Instance.VibrationNope();
        GameController.Instance.level.SetInputState(false);
        GameController.Instance.level.Complete();
        audioSource.Stop();
        SplashParticle.Active = false;
        SplashParticleOutlet.Active = false;
        knightSweat.Active = false;
        knight.PlayAnim("Complete");
    }
}
