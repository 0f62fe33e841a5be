using Quorvik.Module;

namespace Tamsel;

/// <summary>The raised drawbridge, and the rope by which the winch holds it.</summary>
public sealed class Level328Bridge : Unit
{
    public LineRenderer line = null!;

    /// <summary>The two ends of the rope.</summary>
    public List<SceneObject> linePoints = [];
    public ShakeController shake = null!;

    /// <summary>What turns down.</summary>
    public SceneObject bridge = null!;

    public void UpdateLine() =>
        line.Points = linePoints.ConvertAll(point => point.Transform.Position - Object.Parent!.Transform.Position);

    public override bool Detect()
    {
        shake.StartShake(0.1f, 0.1f);
        GameController.Instance.SoundAndVibration("Denied", Vibration.Mode.Peek);
        return base.Detect();
    }

    protected override void FrameStep() => UpdateLine();
}
