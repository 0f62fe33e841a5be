namespace Tamsel;

/// <summary>A line from a torch to Gordon makes him throw a fireball to the side of that torch.</summary>
public sealed class Level73LineDrawer : LineDrawer
{
    public List<LineSnapPoint> snapTorches = [];
    public LineSnapPoint snapMage = null!;
    public Level73Mage mage = null!;

    /// <summary>Whether the finger has begun on a point.</summary>
    public bool IsPoint => points.Count > 0;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [snapMage, .. snapTorches];
    }

    /// <summary>A line may end anywhere on Gordon, also on his hat as the sign shows.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        if (IsPoint && !snapMage.IsSnapped && !mage.IsGoaled && mage.col!.Bounds.Contains(point))
        {
            point = snapMage.Transform.Position;
        }

        return base.CheckSnap(ref point);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (currentSnapPoints is [var torch, var end] && end == snapMage && !mage.IsGoaled)
        {
            mage.Fire(mage.Transform.Position.X < torch.Transform.Position.X ? 1 : -1);
        }
        else if (currentSnapPoints.Count > 1 && !mage.IsGoaled)
        {
            mage.Detect(); // the scene answers a line that is no spell
        }

        ClearLine();
    }
}
