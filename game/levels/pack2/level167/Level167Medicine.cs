/*
 * Lets the player drag a bottle to a patient and spends it there. GetTarget is the one judge of
 * who would receive it: UpdateDrag marks that unit, and EndDrag asks again before giving the dose.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>A bottle with one dose, for whoever it is dropped on.</summary>
public sealed class Level167Medicine : DragAndDropUnit
{
    public Type type;
    public Level167Controller controller = null!;

    /// <summary>Heard when it takes effect.</summary>
    public Sound? sound;

    public enum Type
    {
        Sun,
        Wing,
        Crown,
    }

    /// <summary>The nearest patient, if the bottle touches him.</summary>
    public Level167Unit? GetTarget()
    {
        // The list must hold at least one unit. On equal distances the earlier one is kept.
        Level167Unit nearest = controller.units[0];
        foreach (Level167Unit unit in controller.units)
        {
            nearest = DistanceTo(unit) < DistanceTo(nearest) ? unit : nearest;
        }

        // Only the nearest unit is tested, so touching one farther off counts for nothing.
        return nearest.Object.Active && IsIntersects(nearest.medicineTargetCol) ? nearest : null;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Level167Unit? target = GetTarget();
        foreach (Level167Unit unit in controller.units)
        {
            unit.ShowLockOn(unit == target);
        }

        return false;
    }

    public override void EndDrag()
    {
        controller.HideAllTargetLockOn();
        if (!level.IsPausing && GetTarget() is { } target)
        {
            // The dose runs as a routine of the patient, not of the bottle, which is switched off
            // next.
            target.GetMedicine(this);
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
        }
    }

    private float DistanceTo(Level167Unit unit) => Vector3.Distance(Transform.Position, unit.center.Position);
}
