namespace Tamsel;

/// <summary>A rope without bodies, which touches nothing. It hangs from its object and is drawn by that object's line and by an outline.</summary>
public sealed class RopeScript : SceneComponent
{
    private const int ConstraintRounds = 50;

    /// <summary>The distance between two neighbouring points at rest.</summary>
    public float ropeSegLen = 0.25f;

    /// <summary>The number of points.</summary>
    public int segmentLength = 35;
    public float lineWidth = 0.1f;
    public Vector2 forceGravity = new(0, -5.5f);
    public LineRenderer outlineRenderer = null!;
    public float outlineWidth = 0.2f;

    /// <summary>The share of its last movement that a point carries into the next step.</summary>
    public float velocityScale = 1;

    private LineRenderer lineRenderer = null!;
    private RopeSegment[] ropeSegments = [];

    protected override string? Mistake => Get<LineRenderer>() is null ? $"{Object} needs a <LineRenderer/> to draw its rope"
        : segmentLength < 2 ? "a rope needs two points at least" : null;

    /// <summary>The rope begins below the pointer, and flies to its object from there.</summary>
    protected override void StartStep()
    {
        lineRenderer = Get<LineRenderer>()!;
        Vector2 top = World.Camera.ScreenToWorld(World.Device.Pointer).AsVector2();
        ropeSegments = [.. Enumerable.Range(0, segmentLength).Select(k => new RopeSegment(top - new Vector2(0, k * ropeSegLen)))];
    }

    protected override void FrameStep()
    {
        DrawRope(lineRenderer, lineWidth);
        DrawRope(outlineRenderer, outlineWidth);
    }

    protected override void FixedStep() => Simulate();

    private void DrawRope(LineRenderer line, float width)
    {
        line.StartWidth = line.EndWidth = width;
        line.Points.Clear();
        foreach (RopeSegment point in ropeSegments)
        {
            line.Points.Add(new Vector3(point.posNow, 0));
        }
    }

    private void Simulate()
    {
        foreach (ref RopeSegment point in ropeSegments.AsSpan(1))
        {
            Vector2 velocity = point.posNow - point.posOld;
            point.posOld = point.posNow;
            point.posNow += (velocityScale * velocity) + (forceGravity / World.FramesPerSecond);
        }

        for (int round = 0; round < ConstraintRounds; round++)
        {
            ApplyConstraint();
        }
    }

    private void ApplyConstraint()
    {
        ropeSegments[0].posNow = Transform.Position.AsVector2();
        for (int k = 0; k < ropeSegments.Length - 1; k++)
        {
            Vector2 up = ropeSegments[k].posNow - ropeSegments[k + 1].posNow;
            Vector2 change = up.Direction() * (up.Length() - ropeSegLen);
            float upperShare = k == 0 ? 0 : 0.5f;
            ropeSegments[k].posNow -= change * upperShare;
            ropeSegments[k + 1].posNow += change * (1 - upperShare);
        }
    }

    private struct RopeSegment(Vector2 place)
    {
        public Vector2 posNow = place;
        public Vector2 posOld = place;
    }
}
