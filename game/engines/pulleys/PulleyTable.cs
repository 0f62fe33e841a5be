namespace Tamsel;

/// <summary>A table that hangs on a <see cref="Pulley"/>.</summary>
public sealed class PulleyTable : SceneComponent
{
    /// <summary>The rope, which lies on the table with <c>world="false"</c> and two points. Its second point is kept at the wheel.</summary>
    public LineRenderer line = null!;

    /// <summary>By how much the rope is shorter than the table hangs deep.</summary>
    public float offset = 0.44f;
    public WeightObjectChecker weightObjectChecker = null!;

    private int forceWeight;
    private int weight;

    /// <summary>How deep it hangs.</summary>
    public float CurrentY { get; private set; }

    public int CurrentWeight => forceWeight + weight;

    public void CheckWeight() => weight = weightObjectChecker.CheckObject();

    /// <summary>Presses it down with that weight, on top of what lies on it.</summary>
    public void StartForceWeight(int w) => forceWeight = w;

    public void StopForceWeight() => forceWeight = 0;

    public void SetPos(float y)
    {
        CurrentY = y;
        Transform.LocalPosition = Transform.LocalPosition with { Y = -y };
        line.SetPoints(line.Points[0], new Vector3(0, y - offset, 0));
    }

    protected override void FrameStep() => CheckWeight();
}
