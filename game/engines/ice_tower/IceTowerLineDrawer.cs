namespace Tamsel;

/// <summary>The line that takes fire from a flame to the <see cref="IceTowerMage"/>. It needs <c>isCheckSnapToLine</c>. A line that ends anywhere
/// else is announced as "Unlinked", and a mage who is carried into a flame as "Singed".</summary>
public sealed class IceTowerLineDrawer : LineDrawer
{
    public List<LineSnapPoint> SnapBlue = [];
    public List<LineSnapPoint> SnapRed = [];
    public LineSnapPoint SnapMage = null!;
    public IceTowerMage mage = null!;

    private bool wasInFlame;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [SnapMage, .. SnapBlue, .. SnapRed];
        snapPoints.ForEach(snap => snap.IsActive = snap.Object.ActiveInScene);
    }

    /// <summary>A line begins only at a flame. A finger on the mage carries him, also when he stands by one.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        SnapMage.IsActive = false;
        bool isSnapped = !mage.col.Bounds.Contains(point) && base.CheckSnap(ref point);
        SnapMage.IsActive = true;
        return isSnapped;
    }

    public override void EndDrag()
    {
        base.EndDrag();

        // his hat and his boots are out of the snap point's reach
        if (currentSnapPoints.Count == 1 && !level.IsPausing && mage.col.Bounds.Contains(level.TouchPosition()))
        {
            Vector3 end = default;
            Snap(SnapMage, ref end);
        }

        if (currentSnapPoints is [var flame, var last] && last == SnapMage)
        {
            mage.SetFire(SnapBlue.Contains(flame) ? IceTowerMage.FireType.Blue : IceTowerMage.FireType.Red);
        }
        else if (currentSnapPoints.Count > 0 && !level.IsPausing)
        {
            level.Announce("Unlinked");
        }

        ClearLine();
    }

    protected override void FrameStep()
    {
        bool isInFlame = false;
        foreach (LineSnapPoint flame in snapPoints)
        {
            isInFlame |= flame != SnapMage && flame.IsActive && mage.col.Bounds.Contains(flame.Transform.Position);
        }

        if (isInFlame && !wasInFlame && mage.isDragging)
        {
            level.Announce("Singed");
        }

        wasInFlame = isInFlame;
    }
}
