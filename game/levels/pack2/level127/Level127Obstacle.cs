namespace Tamsel;

/// <summary>Something to slide aside. The view stands still meanwhile.</summary>
public sealed class Level127Obstacle : SlidingUnit
{
    public Level127Controller controller = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        controller.IsLaborDragging = true;
        base.StartDrag(point, offset);
    }

    public override void EndDrag()
    {
        controller.IsLaborDragging = false;
        base.EndDrag();
    }
}
