namespace Tamsel;

/// <summary>The rope between the sinking step and the cage over the key: as far as the one goes down, the other goes up.</summary>
public sealed class Level228Pulley : SceneComponent
{
    public RuinMazeStep step = null!;
    public Transform cage = null!;

    /// <summary>Its first point is tied to the step and its last to the cage.</summary>
    public LineRenderer rope = null!;

    /// <summary>They point to where the step can go.</summary>
    public Transform arrows = null!;
    public RuinMazeStep tongue = null!;

    private const float SinkTime = 0.4f;

    private float lastHeight;

    /// <summary>Lets the step down all the way, wherever it hangs.</summary>
    public void Sink()
    {
        Vector3 start = step.Transform.LocalPosition;
        Vector3 end = start with { Y = step.defaultPos.Y + step.minDistance };
        StartRoutine(Tween.Over(SinkTime, t => step.Transform.LocalPosition = Vector3.Lerp(start, end, t)));
    }

    /// <summary>What helps Pepe up stirs: the tongue, and once that is out, the step.</summary>
    public void Beckon() => (tongue.IsOpened() ? step : tongue).PlayAnim("Taken");

    protected override void StartStep() => lastHeight = step.Transform.LocalPosition.Y;

    protected override void FrameStep()
    {
        Vector3 way = new(0, step.Transform.LocalPosition.Y - lastHeight, 0);
        lastHeight += way.Y;
        cage.LocalPosition -= way;
        rope.Points[0] += way;
        rope.Points[^1] -= way;
        arrows.LocalScale = new Vector3(1, step.IsOpened() ? -1 : 1, 1);
    }
}
