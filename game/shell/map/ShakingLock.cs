namespace Tamsel;

/// <summary>Shakes when somebody presses what it locks, also while time stands still.</summary>
public sealed class ShakingLock : SceneComponent
{
    private const int Frames = 24;
    private const float Degrees = 5;

    private int left;

    public void Shake()
    {
        left = Frames;
        SoundManager.Instance.PlaySE("Denied");
    }

    protected override void FrameStep()
    {
        left = Math.Max(0, left - 1);
        Transform.LocalAngles = new Vector3(0, 0, Degrees * left / Frames * MathF.Sin(left));
    }
}
