namespace Tamsel;

/// <summary>The kipper that marks a page. In star mode it can be dragged off the star.</summary>
public sealed class Level153BookFish : DragAndDropUnit
{
    private const int StarOrder = 10;

    public Star star = null!;

    private PolygonCollider pCol = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        pCol = Get<PolygonCollider>()!;
        IsInactive = !level.IsStarMode;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (pCol.Contains(star.Transform.Position))
        {
            return false;
        }

        level.SetInputState(false);
        star.SetOrder(StarOrder);
        star.StartAction(0, null);
        return true;
    }
}
