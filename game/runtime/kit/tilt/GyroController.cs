namespace Tamsel;

/// <summary>Tells a level how the player tilts the device, and how often he shakes it.</summary>
public sealed class GyroController : SceneComponent
{
    public float accelerometerUpdateInterval = 1f / World.FramesPerSecond;

    /// <summary>The seconds over which the acceleration is averaged to find its resting value.</summary>
    public float lowPassKernelWidthInSeconds = 1;

    /// <summary>How far the acceleration must differ from its resting value to count as a shake, in g.</summary>
    public float shakeDetectionThreshold = 2;

    /// <summary>Whether shakes are counted in every frame.</summary>
    public bool IsShakeCounting;

    private Vector3 lowPassValue;
    private Vector3 lastAcc;

    /// <summary>The acceleration in g; zero during a pause. Upright it is (0, -1, 0), and x grows with a tilt to the right.</summary>
    public Vector3 Acceleration => IsPausing ? Vector3.Zero : World.Device.Acceleration;

    /// <summary>How fast the device turns about its axes.</summary>
    public Vector3 Rotation => World.Device.RotationRate;

    public int ShakeCount { get; private set; }

    private static bool IsPausing => GameController.Instance.RunningLevel is { IsPausing: true };

    public void StartShakeCount()
    {
        ShakeCount = 0;
        IsShakeCounting = true;
    }

    public void EndShakeCount() => IsShakeCounting = false;

    /// <summary>Counts a shake if the acceleration has reversed since the last frame or is far from its resting value. Behind a dialog
    /// nothing is shaken.</summary>
    public bool UpdateShakeCount(bool isFirstTime)
    {
        (Vector3 last, lastAcc) = (lastAcc, World.Device.Acceleration);
        bool isShake = ((Vector3.Dot(lastAcc, last) < 0 && !isFirstTime) || IsShakingPattern2()) && !IsPausing;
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
