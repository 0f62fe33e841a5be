using System.Numerics;
using Platform.Motion;

namespace Platform.Draw;

/// <summary>A line that follows the object and fades behind it.</summary>
public sealed class TrailRenderer : LineRenderer
{
    private const float StepLength = 0.15f;

    /// <summary>How many seconds it shows where the object has been.</summary>
    public float Time = 0.5f;

    private readonly List<float> times = [];

    public TrailRenderer()
    {
        Width = new Curve([(0, 0.3f), (1, 0)]);
        Rank = -1; // behind what it follows
    }

    protected override void EnableStep()
    {
        Points.Clear();
        times.Clear();
    }

    /// <summary>The first point is always with the object.</summary>
    protected internal override void LateFrameStep()
    {
        Vector3 here = Transform.ToWorld(Vector3.Zero);
        if (Points.Count < 2 || Vector3.Distance(here, Points[1]) > StepLength)
        {
            Points.Insert(0, here);
            times.Insert(0, World.Time);
        }

        (Points[0], times[0]) = (here, World.Time);
        while (World.Time - times[^1] > Time)
        {
            Points.RemoveAt(Points.Count - 1);
            times.RemoveAt(times.Count - 1);
        }
    }
}
