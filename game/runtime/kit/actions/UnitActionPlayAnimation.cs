namespace Tamsel;

/// <summary>Plays a state of the unit. <see cref="UnitAction.disableInput"/> locks the input until the state has ended, and
/// <see cref="UnitAction.isLevelComplete"/> wins the level at its end.</summary>
public sealed class UnitActionPlayAnimation : UnitAction
{
    public string key = "Default";

    /// <summary>Whether "Default" follows, unless another state has begun meanwhile.</summary>
    public bool isEndAndPlayDefault;

    private ClipPlayer? simpleAnimation;
    private Unit unit = null!;
    private bool isPlaying;
    private bool isDefaultDisable;

    public override void Execute(Unit unit, Unit? invoker)
    {
        if (isPlaying)
        {
            return;
        }

        this.unit = unit;
        if (disableInput)
        {
            unit.level.SetInputState(false);
        }

        simpleAnimation = Get<ClipPlayer>();
        isDefaultDisable = simpleAnimation is { Enabled: false };
        GameController.Instance.PlayAnimation(simpleAnimation, key);
        isPlaying = true;
    }

    protected override void FrameStep()
    {
        if (isPlaying && (simpleAnimation?.ProgressOf(key) ?? 1) >= 1)
        {
            isPlaying = false;
            End();
        }
    }

    private void End()
    {
        if (isDefaultDisable)
        {
            simpleAnimation!.Enabled = false;
        }

        if (isLevelComplete)
        {
            unit.level.Complete();
            return;
        }

        if (disableInput)
        {
            unit.level.SetInputState(true);
        }

        if (isEndAndPlayDefault && simpleAnimation?.Playing == key)
        {
            GameController.Instance.PlayAnimation(simpleAnimation, "Default");
        }
    }
}
