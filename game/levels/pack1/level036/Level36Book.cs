using Platform.Sounds;

namespace Tamsel;

/// <summary>The book on the top shelf. A finger only slides it along; shaking the world brings it down.</summary>
public sealed class Level36Book : SlidingUnit
{
    /// <summary>It is shown in the water when this one has fallen.</summary>
    public SceneObject floatingBook = null!;
    public GyroController gyro = null!;
    public Sound sound = null!;

    /// <summary>How many more shakes it takes.</summary>
    public int count = 4;

    private bool isFirstTime = true;

    protected override void FrameStep()
    {
        bool isShaken = gyro.UpdateShakeCount(isFirstTime) && !level.IsPausing;
        isFirstTime = false;
        if (!isShaken)
        {
            return;
        }

        if (--count > 0)
        {
            PlayAnim("Totter");
            return;
        }

        floatingBook.Active = true;
        SoundManager.Instance.PlaySE(sound);
        Object.Active = false;
    }
}
