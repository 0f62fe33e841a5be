namespace Tamsel;

/// <summary>A rope that swings when the world is tilted.</summary>
public sealed class Level97Rope : Rope
{
    public GyroController gyro = null!;

    /// <summary>The force on its tip at a tilt of 1 g.</summary>
    public float forceRatio = 100;

    protected override void FrameStep()
    {
        base.FrameStep();
        PushByTilt(gyro, forceRatio);
    }
}
