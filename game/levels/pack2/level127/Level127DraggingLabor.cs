namespace Tamsel;

/// <summary>The figure that stands for whichever worker is being carried. Near the edge of the view he takes it along.</summary>
public sealed class Level127DraggingLabor : DragAndDropUnit
{
    public CameraScrollController cameraScrollController = null!;
    public Transform scrollTarget = null!;
    public Level127Controller controller = null!;
    public Level127Ship ship = null!;

    /// <summary>The share of the view, from each edge, in which it scrolls.</summary>
    public float scrollMergin = 0.25f;

    /// <summary>Units a second.</summary>
    public float scrollRatio = 15;

    public Level127Labor? labor { get; private set; }

    public void ForceStart(Level127Labor labor)
    {
        Object.Active = controller.IsLaborDragging = true;
        this.labor = labor;
        ForceStartDrag();
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Transform.Position = point + offset;
        Vector2 seen = World.Camera.WorldToViewport(Transform.Position);
        Vector3 way = new Vector3(Pull(seen.X), Pull(seen.Y), 0) * World.FrameTime * scrollRatio;
        cameraScrollController.Move(scrollTarget, scrollTarget.Position + way);
        return false;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (!(IsIntersects(ship.col) && ship.SetPaddler()) && labor is not null)
        {
            labor.Object.Active = true;
            PlaySound("Reset");
            level.Announce("Dropped");
        }

        if (!ship.IsComplete)
        {
            scrollTarget.Position = cameraScrollController.CurrentPosition;
            cameraScrollController.SetTarget(scrollTarget);
        }

        controller.IsLaborDragging = ship.IsComplete;
        Object.Active = false;
    }

    private int Pull(float share) => share >= 1 - scrollMergin ? 1 : share <= scrollMergin ? -1 : 0;
}
