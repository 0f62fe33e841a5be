using Platform.Sounds;

namespace Tamsel;

/// <summary>Water that rises in a room until the level is lost, or drains away when it is won. Each pair of Start and End fields holds the value in
/// the empty room and at the full rise.</summary>
public abstract class RisingWater : SceneComponent
{
    /// <summary>The surface.</summary>
    public Transform WaterTop = null!;

    public float WaterScaleStart;
    public float WaterScaleEnd;
    public float WaterTopPositionStart;
    public float WaterTopPositionEnd;

    /// <summary>The seconds to the full rise.</summary>
    public float FinishTime = 30;

    private AudioSource audioSource = null!;
    private float time;
    private bool isFailed;

    /// <summary>Whether the water drains away.</summary>
    protected bool isFinished { get; set; }

    /// <summary>How much flows in, from 0 to 1.</summary>
    protected float waterAmount { get; private set; } = 1;

    /// <summary>Stops the water for good.</summary>
    public void ForceStop() => isFailed = true;

    protected override void StartStep()
    {
        audioSource = Get<AudioSource>()!;
        audioSource.Play();
    }

    protected override void FrameStep()
    {
        if (isFailed)
        {
            return;
        }

        time = isFinished ? MathF.Max(time - World.FrameTime, 0) : time + (World.FrameTime * waterAmount);
        float progress = time / FinishTime;
        float height = MathF.Min(progress, 1);
        Transform.LocalScale = Transform.LocalScale with { Y = float.Lerp(WaterScaleStart, WaterScaleEnd, height) };
        WaterTop.Position = WaterTop.Position with { Y = float.Lerp(WaterTopPositionStart, WaterTopPositionEnd, height) };
        Rise(progress);
        if (!isFinished)
        {
            Flow();
        }
    }

    /// <summary>Called each frame to update the rest of the scene; the progress is 0 in the empty room and 1 at the full rise.</summary>
    protected abstract void Rise(float progress);

    /// <summary>Decides how much flows in, and whether the level is over.</summary>
    protected abstract void Flow();

    protected void SetFlow(float amount) => audioSource.Volume = waterAmount = amount;

    /// <summary>Whether the water has reached a share of the full rise.</summary>
    protected bool HasReached(float share) => time >= FinishTime * share;

    /// <summary>Lets the water drain away in silence.</summary>
    protected void Drain()
    {
        isFinished = true;
        audioSource.Stop();
    }

    protected virtual void Complete()
    {
        Drain();
        GameController.Instance.VibrationNope();
        GameController.Instance.level.SetInputState(false);
        Win(GameController.Instance.level);
    }

    /// <summary>Wins at once. A level with a last joke plays that first.</summary>
    protected virtual void Win(Level level) => level.Complete();

    protected void Fail()
    {
        isFailed = true;
        GameController.Instance.level.SetInputState(false);
        GameController.Instance.level.Failed(GameController.Instance.ReloadLevel);
    }
}
