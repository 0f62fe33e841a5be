namespace Tamsel;

/// <summary>A box through which <see cref="ObstacleDragUnit"/>s cannot be dragged.</summary>
public sealed class DragObstacle : SceneComponent
{
    /// <summary>A unit that is pushed against the box from above or below, less than so many units from its end, slips round that end.</summary>
    public float slip;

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
        float x = isLevel ? Stop(now.X, lastPos.X, wall.Min.X, wall.Max.X, hitRadius) : now.X;
        float y = isBeside ? Stop(now.Y, lastPos.Y, wall.Min.Y, wall.Max.Y, hitRadius) : now.Y;
        (float toLeft, float toRight) = (now.X - wall.Min.X, wall.Max.X - now.X);
        if (y != now.Y && MathF.Min(toLeft, toRight) < slip)
        {
            (x, y) = (toLeft < toRight ? wall.Min.X - hitRadius : wall.Max.X + hitRadius, now.Y);
        }

        unit.Transform.Position = new Vector3(x, y, 0);
    }

    private static float Stop(float now, float last, float min, float max, float radius) =>
        last <= min && min <= now + radius && now >= last ? min - radius
        : last >= max && now - radius <= max && now <= last ? max + radius
        : now;
}
