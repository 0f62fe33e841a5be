namespace Tamsel;

/// <summary>The lines of the spell, which may pass the mage but never begin at him. They count only while Pepe stands on the armour. Other lines are
/// announced: "Unlit" when a point is still dark, "Loose" when they begin at none, "TooLow" when Pepe is not up there, "Misspelt" when the order is wrong.</summary>
public sealed class Level332LineDrawer : LineDrawer
{
    public Level332Controller controller = null!;

    /// <summary>The ids of the spell's points, in two orders.</summary>
    public List<int> Answer1 = [];
    public List<int> Answer2 = [];
    public LineSnapPoint gordonSnapPoint = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        snapPoints = level.Object.GetAllBelow<LineSnapPoint>(); // one of them climbs about with Pepe
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        gordonSnapPoint.IsActive = false;
        base.StartDrag(point, offset);
        gordonSnapPoint.IsActive = true;
        if (currentSnapPoints.Count == 0)
        {
            level.Announce(snapPoints.Exists(snap => !snap.IsActive && snap.IsNear(point, point, Reach)) ? "Unlit" : "Loose");
        }
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (CheckAnswer1() || CheckAnswer2())
        {
            controller.Complete();
            return;
        }

        Clear();
        if (currentSnapPoints.Count > 0 && !level.IsPausing)
        {
            level.Announce(snapPoints.Exists(snap => !snap.IsActive) ? "Unlit" : controller.pepe.IsOnArmor ? "Misspelt" : "TooLow");
        }
    }

    public bool CheckAnswer1() => IsDrawn(Answer1);

    public bool CheckAnswer2() => IsDrawn(Answer2);

    public void Clear() => ClearLine();

    private bool IsDrawn(List<int> answer) => controller.pepe.IsOnArmor && currentSnapPoints.Select(snap => snap.id).SequenceEqual(answer);
}
