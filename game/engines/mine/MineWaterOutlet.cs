namespace Tamsel;

/// <summary>A pipe that pours water, except while a finger holds it shut.</summary>
public sealed class MineWaterOutlet : MultiTouchUnit
{
    /// <summary>Its width shows the amount.</summary>
    public SceneObject water = null!;

    /// <summary>Shown while a finger holds it.</summary>
    public SceneObject? plug;

    /// <summary>Seconds from full to empty while it is held, and back when it is let go.</summary>
    public float reduceTime = 1;
    public float fullTime = 0.2f;

    /// <summary>The amount from which the water counts as running.</summary>
    public float waterRunningDetectVal = 0.2f;
    public float currentAmount = 1;

    private bool isStop;

    public bool IsWaterRunning => currentAmount >= waterRunningDetectVal;

    public float WaterAmount => currentAmount;

    /// <summary>Stops the water for good.</summary>
    public void ForceStop()
    {
        isStop = true;
        SetAmount(0);
    }

    /// <summary>Whether its water falls on something that has it <paramref name="ahead"/> units before it.</summary>
    internal bool Wets(float ahead, float reach) => IsWaterRunning && -reach < ahead && ahead <= reach;

    protected override void FrameStep()
    {
        base.FrameStep();
        bool isHeld = activeFingerIds.Count > 0;
        plug?.Active = isHeld;
        if (!isStop)
        {
            SetAmount(currentAmount + (World.FrameTime / (isHeld ? -reduceTime : fullTime)));
        }
    }

    private void SetAmount(float amount)
    {
        currentAmount = Math.Clamp(amount, 0, 1);
        water.Transform.LocalScale = new Vector3(currentAmount, 1, 1);
        water.Active = currentAmount > 0;
    }
}
