namespace Tamsel;

/// <summary>The surface on which a finger rubs the orbs. It stays where it is; only a cloth follows the finger.
/// A touch on a dull orb that rubs nothing is announced as "Poked".</summary>
public sealed class Level209Controller : DragAndDropUnit
{
    public List<Level209Orb> orbs = [];
    public SceneObject cloth = null!;

    private bool isPoke;

    public bool IsComplete => orbs.TrueForAll(orb => orb.IsFinished);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        orbs.ForEach(orb => orb.StartDrag(point));
        isPoke = orbs.Exists(orb => !orb.IsFinished && orb.col.Bounds.Contains(point));
        (cloth.Active, cloth.Transform.Position) = (true, point);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        cloth.Transform.Position = point;
        (bool isRubbed, bool isLit) = (false, false);
        foreach (Level209Orb orb in orbs)
        {
            if (orb.UpdateDrag(point))
            {
                (isRubbed, isPoke) = (true, false);
                isLit |= orb.IsFinished;
            }
        }

        if (isRubbed)
        {
            level.PlaySound("Rub");
        }

        if (!isLit)
        {
            return false;
        }

        level.PlaySound("SwitchOn");
        if (IsComplete)
        {
            Complete();
        }
        else
        {
            level.Announce("Lit");
        }

        return IsComplete;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        cloth.Active = false;
        if (isPoke && !level.IsPausing)
        {
            level.Announce("Poked");
        }
    }

    private void Complete()
    {
        cloth.Active = false;
        level.CompleteAfter("Solved");
    }
}
