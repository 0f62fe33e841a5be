namespace Tamsel;

/// <summary>The line that leads the fire of a torch to Gordon.</summary>
public sealed class Level59LineDrawer : LineDrawer
{
    public List<LineSnapPoint> snapTorches = [];
    public LineSnapPoint snapMage = null!;
    public Level59Mage mage = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [snapMage, .. snapTorches];
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        snapMage.IsActive = !mage.IsCleared; // behind the door he could never end the spell, which locks the input
        base.StartDrag(point, offset);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (currentSnapPoints is [_, var second] && second == snapMage)
        {
            mage.Fire();
        }
        else if (currentSnapPoints.Count > 0 && !mage.IsCleared)
        {
            level.Announce(currentSnapPoints[0] == snapMage ? "NoFire" : "Wisp");
        }

        ClearLine();
    }
}
