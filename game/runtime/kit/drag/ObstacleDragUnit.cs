/*
 * Lets the base class move the unit first, then hands it to each obstacle in turn, together with
 * the position it had after the previous update.
 */
namespace Tamsel;

/// <summary>A thing that cannot be dragged through walls.</summary>
public class ObstacleDragUnit : DragAndDropUnit
{
    public List<DragObstacle> obstacles = [];
    public float hitRadius = 0.2f;

    private Vector3 lastPos;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        lastPos = Transform.Position;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        foreach (DragObstacle obstacle in obstacles)
        {
            obstacle.AdjustPosition(this, lastPos, hitRadius);
        }

        // Read only after the obstacles have run, so the next update compares with the adjusted
        // place.
        lastPos = Transform.Position;
        return isOver;
    }
}
