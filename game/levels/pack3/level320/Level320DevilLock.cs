namespace Tamsel;

/// <summary>The lock of the Devil's Door. It gives way when all its eyes are open.</summary>
public sealed class Level320DevilLock : SceneComponent
{
    /// <summary>Where Abel tries it.</summary>
    public BoxCollider col = null!;

    private List<Level320LockEye> eyes = [];

    public bool IsAllOpened => eyes.TrueForAll(eye => eye.IsOpen);

    public void Init()
    {
        eyes = Object.GetAllBelow<Level320LockEye>();
        eyes.ForEach(eye => eye.Init());
    }

    public void Dead(float time, float delay)
    {
        Get<NoiseDead>()!.Dead(time, delay, isSetInactive: false);
        eyes.ForEach(eye => eye.Get<NoiseDead>()!.Dead(time, delay, isSetInactive: false));
    }
}
