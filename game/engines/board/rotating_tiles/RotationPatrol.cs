namespace Tamsel;

/// <summary>Circles around a point instead of walking between waypoints.</summary>
public sealed class RotationPatrol : PatrolCharacter
{
    public Transform center = null!;

    /// <summary>Seconds for one circle counter-clockwise; below 0 it goes clockwise.</summary>
    public float period = 2;

    /// <summary>Whether it turns as it goes, and so always shows the centre the same side.</summary>
    public bool updateRotation = true;

    public override void Reset()
    {
    }

    protected override void FrameStep()
    {
        if (IsPausing)
        {
            return;
        }

        Quaternion turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Tau / period * World.FrameTime);
        Transform.Position = center.Position + Vector3.Transform(Transform.Position - center.Position, turn);
        if (updateRotation)
        {
            Transform.Rotation = turn * Transform.Rotation;
        }
    }
}
