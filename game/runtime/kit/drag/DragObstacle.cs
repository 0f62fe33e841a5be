namespace Tamsel;

/// <summary>A box through which <see cref="ObstacleDragUnit"/>s cannot be dragged.</summary>
public sealed class DragObstacle : SceneComponent
{
    private BoxCollider col => field ??= Get<BoxCollider>()!;

    /// <summary>Pushes a dragged unit out of the box, to the side from which it came.</summary>
    /// <param name="unit">The thing, where it has been dragged.</param>
    /// <param name="lastPos">Where it was before.</param>
    /// <param name="hitRadius">The least distance between its position and the box.</param>
    public void AdjustPosition(Unit unit, Vector3 lastPos, float hitRadius)
    {
        Bounds wall = col.Bounds;
        Vector3 now = unit.Transform.Position;
        bool isBeside = wall.Min.X <= now.X && now.X <= wall.Max.X;
        bool isLevel = wall.Min.Y <= now.Y && now.Y <= wall.Max.Y;
        unit.Transform.Position = new Vector3(
            isLevel ? Stop(now.X, lastPos.X, wall.Min.X, wall.Max.X, hitRadius) : now.X,
            isBeside ? Stop(now.Y, lastPos.Y, wall.Min.Y, wall.Max.Y, hitRadius) : now.Y,
            0);
    }

    private static float Stop(float now, float last, float min, float max, float radius) =>
        last <= min && min <= now + radius && now >= last ? min - radius
        : last >= max && now - radius <= max && now <= last ? max + radius
        : now;
}
