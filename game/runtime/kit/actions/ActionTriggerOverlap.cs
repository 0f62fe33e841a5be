namespace Tamsel;

/// <summary>Counts when the thing touches another one, or when it does not.</summary>
public sealed class ActionTriggerOverlap : ActionTrigger
{
    /// <summary>Whether they must touch.</summary>
    public bool IsOverlap = true;
    public Unit targetUnit = null!;

    /// <summary>Whether the thing then jumps to its place there.</summary>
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
