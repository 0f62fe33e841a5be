namespace Tamsel;

/// <summary>A carried hero who leaves by the door once he has touched its key.</summary>
public sealed class KeyFetcher : PhysicalDragUnitSimple
{
    public Collider key = null!;
    public Collider door = null!;

    private bool hasKey;

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        base.FrameStep();
        if (!hasKey && col.Bounds.Overlaps(key.Bounds))
        {
            hasKey = true;
            level.Announce("Unlocked");
        }
        else if (hasKey && !level.disableInput && col.Bounds.Overlaps(door.Bounds))
        {
            CancelDrag();
            level.CompleteAfter("Solved");
        }
    }
}
