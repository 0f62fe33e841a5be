namespace Tamsel;

/// <summary>The bat on the latch. Each shake of the world disturbs her for a moment, and the last one wakes her.</summary>
public sealed class Level28SleepingBat : SceneComponent
{
    public GyroController gyroController = null!;

    /// <summary>It is shown in her place, and plays the ending.</summary>
    public Unit wakingBat = null!;

    /// <summary>How many more shakes it takes to wake her.</summary>
    public int wakeupCount = 10;

    /// <summary>What is shown after a shake.</summary>
    public SceneObject exMark = null!;

    /// <summary>The seconds for which the mark stays.</summary>
    private const float maxExTime = 2;

    private bool isFirstTime = true;
    private float exTime;

    protected override void FrameStep()
    {
        bool isShaken = gyroController.UpdateShakeCount(isFirstTime) && !GameController.Instance.level.IsPausing;
        isFirstTime = false;
        if (isShaken && --wakeupCount == 0)
        {
            WakeUp();
            return;
        }

        exTime = MathF.Max((isShaken ? maxExTime : exTime) - World.FrameTime, 0);
        exMark.Active = exTime > 0;
    }

    private void WakeUp()
    {
        wakingBat.StartAction(0, null);
        Object.Active = false;
        SoundManager.Instance.PlaySE("Solved");
    }
}
