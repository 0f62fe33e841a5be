/*
 * While the potion is dragged, each update picks the nearest active member and highlights him if
 * the potion touches him. EndDrag then either sends an unplaced potion back through the base class
 * or marks it used and starts the pour. The pour hands over to the member's TakenPortion, whose
 * routine asks the controller whether the level is over.
 */
namespace Tamsel;

/// <summary>A potion, which is poured over the member on whom it is dropped.</summary>
public sealed class Level281Portion : DragAndDropOrderUnit
{
    public Level281Controller controller = null!;
    public SimpleAnimationController anim = null!;

    private const float PourHeight = 3;

    private Level281Unit? selectedUnit;

    public bool IsUsed { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        Select(null);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        // Only the nearest member is tested, so touching another one selects nobody.
        Select(NearestMember() is { } nearest && IsIntersects(nearest.col) ? nearest : null);
        return false;
    }

    public override void EndDrag()
    {
        if (selectedUnit is null || level.IsPausing)
        {
            Select(null);
            base.EndDrag();
            return;
        }

        (IsDragging, IsUsed) = (false, true);
        // IsUsed must be true before the pour, since CheckComplete ends the level only when no
        // unused potion is left.
        StartRoutine(CoPour(selectedUnit));
    }

    /// <summary>Kai is left out once he has flown away.</summary>
    private Level281Unit? NearestMember()
    {
        (Level281Unit? nearest, float least) = (null, float.MaxValue);
        foreach (Level281Unit member in controller.units)
        {
            // Squares rank like distances: 3 and 4 compare as 9 and 16. On a tie the earlier
            // member stays.
            float distance = Vector3.DistanceSquared(member.col.Bounds.Center, Transform.Position);
            if (member.Object.Active && distance < least)
            {
                (nearest, least) = (member, distance);
            }
        }

        return nearest;
    }

    private void Select(Level281Unit? member)
    {
        if (member != selectedUnit)
        {
            selectedUnit?.ShowHighlight(false);
            selectedUnit = member;
            member?.ShowHighlight(true);
        }
    }

    private IEnumerator CoPour(Level281Unit member)
    {
        // Input stays off when this routine ends; the member's routine restores it if potions
        // remain.
        level.SetInputState(false);
        Transform.Position = member.col.Bounds.Center + (Vector3.UnitY * PourHeight);
        yield return 0.5f;
        level.PlaySEInList("Posion");
        anim.PlayAnim("Taking", () =>
        {
            member.ShowHighlight(false);
            member.TakenPortion();
            Object.Active = false;
        });
    }
}
