namespace Tamsel;

/// <summary>Fires when its unit is dropped on the target, or else away from it.</summary>
public sealed class ActionTriggerOverlap : ActionTrigger
{
    /// <summary>Whether the two must overlap; false fires when they do not.</summary>
    public bool IsOverlap = true;
    public Unit targetUnit = null!;

    /// <summary>Whether the unit then jumps to the local position <see cref="snapPosition"/>.</summary>
    public bool IsSnapPosition;
    public Vector3 snapPosition;

    public override bool Detect()
    {
        if (Get<BoxCollider>() is not { Enabled: true } own || targetUnit.Get<BoxCollider>() is not { Enabled: true } target
            || own.Bounds.Overlaps(target.Bounds) != IsOverlap)
        {
            return false;
        }

        if (IsSnapPosition)
        {
            Transform.LocalPosition = snapPosition;
        }

        return base.Detect();
    }
}
