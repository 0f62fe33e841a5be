namespace Tamsel;

/// <summary>Hides the star until an arrow hits it.</summary>
public sealed class StarArrowTarget : ArrowTarget
{
    public Star star = null!;

    /// <summary>What lies over the star and dissolves.</summary>
    public NoiseDead? noiseDead;

    /// <summary>Whether arrows can free the star yet.</summary>
    public bool IsBreakable;

    public void SetBreakable(bool on)
    {
        IsBreakable = on;
        col.Enabled |= on;
    }

    protected override void OnArrowHit()
    {
        if (IsBreakable && GameController.Instance.level.IsStarMode)
        {
            noiseDead?.Dead(1, 0, isSetInactive: false);
            star.StartAction(0, null);
        }
    }
}
