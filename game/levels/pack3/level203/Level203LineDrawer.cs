namespace Tamsel;

/// <summary>Lines from blue flames to Gordon. Any such line hands him the fire; the one in the witch's book is his spell.</summary>
public sealed class Level203LineDrawer : LineDrawer
{
    public List<LineSnapPoint> SnapBlue = [];
    public LineSnapPoint SnapMage = null!;
    public Level203Mage mage = null!;
    public Level203Controller controller = null!;

    /// <summary>The ids of the spell's points, in order.</summary>
    public List<int> answers = [];

    private bool EndsAtMage => currentSnapPoints.Count >= 2 && currentSnapPoints[^1] == SnapMage;

    private bool IsSpell => currentSnapPoints.Select(snap => snap.id).SequenceEqual(answers);

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = [SnapMage, .. SnapBlue];
    }

    /// <summary>No line begins at Gordon.</summary>
    public override bool CheckSnap(ref Vector3 point)
    {
        SnapMage.IsActive = false;
        bool hasSnapped = base.CheckSnap(ref point);
        SnapMage.IsActive = true;
        return hasSnapped;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => base.UpdateDrag(point, offset) || EndsAtMage;

    public override void EndDrag()
    {
        base.EndDrag();
        if (CheckComplete())
        {
            controller.Complete();
            ClearLine();
        }
        else if (EndsAtMage)
        {
            mage.SetFire();
            ClearLine();
            level.Announce(currentSnapPoints.Count != answers.Count ? "Fed" : IsSpell ? "OffCrystal" : "Misspelt");
        }
        else if (currentSnapPoints.Count == 1 && !mage.IsFire && !level.IsPausing)
        {
            level.Announce("Stray");
        }
    }

    public bool CheckComplete() => mage.IsOnCrystal && IsSpell;
}
