namespace Tamsel;

/// <summary>A drawn line that can be picked up, and becomes a sword in Abel's hand.</summary>
public sealed class Level300Line : DragAndDropUnit
{
    public Level300Controller controller = null!;
    public Transform hilt = null!;

    /// <summary>The shortest side of the box by which it is picked up.</summary>
    private const float minSize = 2;

    private Vector3 basePoint;
    private Vector3 centerPoint;

    /// <summary>The diagonal of the box around its points, so that curls add nothing.</summary>
    public float length { get; private set; }

    private Body rb => field ??= Get<Body>()!;

    /// <summary>The direction from its first point to the mean of all, in degrees.</summary>
    private float Angle => float.RadiansToDegrees(MathF.Atan2(centerPoint.Y - basePoint.Y, centerPoint.X - basePoint.X));

    /// <summary>Measures the finished stroke and lets a finger take it.</summary>
    public void Forge(List<Vector3> points)
    {
        (Vector3 min, Vector3 max) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        (basePoint, centerPoint, length) = (points[0], points.Aggregate(Vector3.Add) / points.Count, Vector3.Distance(min, max));
        col = Object.Add<BoxCollider>();
        (col.Trigger, col.Offset) = (true, new Vector2(min.X + max.X, min.Y + max.Y) / 2);
        col.Size = Vector2.Max(new Vector2(max.X - min.X, max.Y - min.Y), new Vector2(minSize));
        hilt.LocalAngles = new Vector3(0, 0, Angle);
        (interaction, IsInactive) = (Interaction.Drag, false);
        Init(GameController.Instance.level);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        controller.SetDisableDrawing(true);
        base.StartDrag(point, offset);
        (rb.Type, rb.Velocity, rb.Spin, rb.Simulated) = (BodyType.Kinematic, default, 0, false);
    }

    public override void EndDrag()
    {
        Level300Abel abel = controller.abel;
        if (!level.IsPausing && IsIntersects(abel.handCol))
        {
            IsInactive = true;
            Object.Parent = abel.swordContainer;
            (Transform.LocalAngles, Transform.LocalScale) = (new Vector3(0, 0, -Angle), Vector3.One);
            Transform.LocalPosition = -Vector3.Transform(basePoint, Transform.LocalRotation);
            abel.Attack();
            return;
        }

        base.EndDrag();
        (rb.Type, rb.Simulated) = (BodyType.Dynamic, true);
        rb.Wake();
        controller.SetDisableDrawing(false);
    }
}
