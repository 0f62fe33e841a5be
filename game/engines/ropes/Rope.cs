namespace Tamsel;

/// <summary>Draws a rope through the bodies on and below its object, which hang from each other by hinges; the template HangingRope has them.
/// Where a hinge is switched off, the rope has a gap.</summary>
public class Rope : SceneComponent
{
    /// <summary>The first segment, on an object of its own. The others are copies of it.</summary>
    public LineRenderer lineRenderer = null!;
    public LineRenderer? outlineRenderer;

    private List<LineRenderer> lines = [];
    private List<LineRenderer> outlines = [];

    /// <summary>The lowest node.</summary>
    public RopeNode tip => nodes[^1];

    /// <summary>From the highest to the lowest.</summary>
    public List<RopeNode> nodes { get; private set; } = [];

    protected override string? Mistake => Object.GetBelow<Body>(hiddenToo: true) is null ? $"a rope runs through bodies, but {Object} has none" : null;

    protected override void StartStep()
    {
        nodes = RopeNode.Below(Object, place => place.Y);
        lines = Segments(lineRenderer);
        outlines = outlineRenderer is null ? [] : Segments(outlineRenderer);
    }

    protected override void FrameStep() => UpdateLines();

    protected virtual void UpdateLines()
    {
        for (int i = 0; i < nodes.Count - 1; i++)
        {
            ReadOnlySpan<Vector3> ends = nodes[i + 1].joint is { Enabled: false } ? [] : [nodes[i].Position, nodes[i + 1].Position];
            lines[i].SetPoints(ends);
            outlines.ElementAtOrDefault(i)?.SetPoints(ends);
        }
    }

    /// <summary>Pushes the tip sideways for this frame, with so much force at a tilt of 1 g.</summary>
    protected void PushByTilt(GyroController gyro, float force) => tip.rb.AddForce(new Vector2(force * Math.Clamp(gyro.Acceleration.X, -1, 1), 0));

    private List<LineRenderer> Segments(LineRenderer first) => [first, .. nodes.Skip(2).Select(_ => first.Object.Clone().Get<LineRenderer>()!)];
}
