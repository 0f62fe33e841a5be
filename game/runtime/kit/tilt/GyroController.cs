namespace Tamsel;

/// <summary>Tells a level how the player tilts the device, and how often he shakes it.</summary>
public sealed class GyroController : SceneComponent
{
    public float accelerometerUpdateInterval = 1f / World.FramesPerSecond;

    /// <summary>How many seconds it takes until a new pull counts as rest.</summary>
    public float lowPassKernelWidthInSeconds = 1;

    /// <summary>How far the pull must be from rest for a shake, in g.</summary>
    public float shakeDetectionThreshold = 2;

    /// <summary>Whether it counts all the time.</summary>
    public bool IsShakeCounting;

    private Vector3 lowPassValue;
    private Vector3 lastAcc;

    /// <summary>The pull in g; nothing during a pause. Upright it is (0, -1, 0), tilted to the right x grows.</summary>
    public Vector3 Acceleration => GameController.Instance.level is { IsPausing: true } ? Vector3.Zero : World.Device.Acceleration;

    /// <summary>How fast the device turns about its axes.</summary>
    public Vector3 Rotation => World.Device.RotationRate;

    public int ShakeCount { get; private set; }

    public void StartShakeCount()
    {
        ShakeCount = 0;
        IsShakeCounting = true;
    }

    public void EndShakeCount() => IsShakeCounting = false;

    /// <summary>Counts this frame if the pull has turned round since the last one, or is far from rest. It does so during a pause too.</summary>
    public bool UpdateShakeCount(bool isFirstTime)
    {
        (Vector3 last, lastAcc) = (lastAcc, World.Device.Acceleration);
        bool isShake = (Vector3.Dot(lastAcc, last) < 0 && !isFirstTime) || IsShakingPattern2();
        ShakeCount += isShake ? 1 : 0;
        return isShake;
    }

    public bool IsShakingPattern2()
    {
        float share = Math.Clamp(accelerometerUpdateInterval / lowPassKernelWidthInSeconds, 0, 1);
        lowPassValue += (World.Device.Acceleration - lowPassValue) * share;
        return (World.Device.Acceleration - lowPassValue).LengthSquared() >= shakeDetectionThreshold * shakeDetectionThreshold;
    }

    protected override void StartStep() => lowPassValue = World.Device.Acceleration;

    protected override void FrameStep()
    {
        if (IsShakeCounting)
        {
            UpdateShakeCount(isFirstTime: false);
        }
    }
}
