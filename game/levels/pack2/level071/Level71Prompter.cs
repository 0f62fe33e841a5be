namespace Tamsel;

/// <summary>Charlotte's balloon. It shows whose turn it is, when she is touched or the fight has stood still for a while.</summary>
public sealed class Level71Prompter : Unit
{
    public Level71Dalua dalua = null!;
    public Level71Mage mage = null!;
    public Level71RedTorch redTorch = null!;

    /// <summary>The seconds that she waits for the next step before she prompts unasked.</summary>
    public float patience = 12;

    private string lastCue = "";
    private float waited;

    private string Cue => (redTorch.isFire, dalua.IsFloating) switch
    {
        _ when dalua.IsLightend => "Sword",
        _ when mage.IsInactive => "Hand",
        _ when !mage.snapPoint.IsActive => "Staff",
        (false, false) => "Sword",
        (false, true) => "Flame",
        (true, true) => "Arrow",
        (true, false) => "Sun",
    };

    public override void StartAction(int id, Unit? invoker)
    {
        waited = 0;
        PlayAnim(Cue);
    }

    protected override void FrameStep()
    {
        waited = Cue == lastCue ? waited + World.FrameTime : 0;
        lastCue = Cue;
        if (waited > patience && !level.disableInput)
        {
            StartAction(0, this);
        }
    }
}
