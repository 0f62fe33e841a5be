namespace Tamsel;

/// <summary>A rope that an arrow cuts: whatever hangs on it falls.</summary>
public sealed class CutRope : ArrowTarget
{
    protected override void OnArrowHit() => Get<HingeJoint>()?.Enabled = false;
}
