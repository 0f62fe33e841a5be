namespace Tamsel;

/// <summary>One of two twin doors. It can be moved into any slot of the wall in which neither stands.</summary>
public sealed class Level31Door : DragAndDropUnit
{
    public Level31Door other = null!;

    /// <summary>The slots, and the index of the one in which it stands.</summary>
    public List<BoxCollider> targets = [];
    public int positionId;

    /// <summary>One more slot, in star mode.</summary>
    public BoxCollider starTarget = null!;

    public bool IsInStarSlot => targets[positionId] == starTarget;

    public override void Init(Level level)
    {
        base.Init(level);
        if (level.IsStarMode)
        {
            targets.Add(starTarget);
        }
    }

    public override void EndDrag()
    {
        IsDragging = false;
        int slot = targets.FindIndex(IsIntersects);
        if (slot < 0 || slot == positionId || slot == other.positionId)
        {
            BackToDefaultPosition();
            PlaySound("Reset");
            return;
        }

        positionId = slot;
        SetPosition(targets[slot].Transform.Position);
        GameController.Instance.VibrationNope();
        PlaySound("DoorClose");
        PlayAnim("Close");
    }
}
