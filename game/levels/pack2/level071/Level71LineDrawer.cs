namespace Tamsel;

/// <summary>The lines of Gordon's spells, which lead from torch to torch and end on his staff.</summary>
public sealed class Level71LineDrawer : LineDrawer
{
    /// <summary>All torches, the red one too.</summary>
    public List<LineSnapPoint> snapTorches = [];
    public LineSnapPoint snapMage = null!;
    public LineSnapPoint snapRedTorch = null!;
    public Level71Mage mage = null!;
    public Level71Prompter prompter = null!;
    public Vector3 lineOffset;

    /// <summary>The ids of each spell's points, in the order of drawing.</summary>
    public List<int> fireIndexes = [];
    public List<int> lightIndexes = [];

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [snapMage, .. snapTorches];
        snapMage.IsActive = snapRedTorch.IsActive = false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        List<int> ids = currentSnapPoints.ConvertAll(point => point.id);
        if (ids.SequenceEqual(fireIndexes))
        {
            mage.Fire();
        }
        else if (ids.SequenceEqual(lightIndexes))
        {
            mage.Light();
        }
        else if (ids.Count > 1 && !snapMage.IsActive)
        {
            prompter.StartAction(0, this); // the line may be right, but Gordon is not ready for it
        }
        else if (ids.Count > 1)
        {
            Detect(); // the scene answers a line that is no spell
        }

        ClearLine();
    }

    public override Vector3 ConvertPoint(Vector3 point) =>
        new(lineOffset.X + (point.X / Transform.Scale.X), lineOffset.Y + (point.Y / Transform.Scale.Y), point.Z);
}
