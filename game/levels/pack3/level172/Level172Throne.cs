namespace Tamsel;

/// <summary>The throne on top of the stairs. It pushes Abel along, as far as the edge of the picture.</summary>
public sealed class Level172Throne : SlidingUnit
{
    public BoxCollider abelCol = null!;

    /// <summary>From this local x on, the stairs are free.</summary>
    public float detectX = -11.5f;

    private bool isSounded;

    public bool IsOpen => Transform.LocalPosition.X >= detectX;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Vector3 before = Transform.Position;
        bool isOver = base.UpdateDrag(point, offset);
        Vector3 way = Transform.Position - before;
        if (IsIntersects(abelCol) && way.X * (abelCol.Transform.Position.X - before.X) > 0)
        {
            Unit abel = abelCol.Get<Unit>()!;
            abel.SetPosition(level.AdjustPosition(abel, abel.Transform.Position + way));
        }

        if (IsOpen && !isSounded)
        {
            isSounded = true;
            PlaySound("Solved2");
            level.Announce("Uncovered");
        }

        return isOver;
    }
}
