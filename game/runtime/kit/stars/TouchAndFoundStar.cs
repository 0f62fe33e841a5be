namespace Tamsel;

/// <summary>A star that is found by a touch.</summary>
public sealed class TouchAndFoundStar : Star
{
    protected override bool IsTouchable => true;

    protected override void FrameStep()
    {
        if (!IsInactive && col is not null && level.IsTouchObject(col))
        {
            StartAction(0, null);
        }
    }
}
