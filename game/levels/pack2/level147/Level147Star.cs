namespace Tamsel;

/// <summary>A star that the hero finds by touching it from its side of the room.</summary>
public sealed class Level147Star : Star
{
    public PhysicalDragUnit player = null!;

    /// <summary>Whether it lies on the ceiling.</summary>
    public bool IsFlip;

    private FlipGameUnit flipUnitPlayer = null!;
    private bool isGet;

    protected override void StartStep()
    {
        base.StartStep();
        flipUnitPlayer = player.Get<FlipGameUnit>()!;
    }

    protected override void FrameStep()
    {
        if (!isGet && flipUnitPlayer.IsFlip == IsFlip && IsIntersects(player.col))
        {
            isGet = true;
            SetOrder(100);
            StartAction(0, null);
        }
    }
}
