namespace Quorvik.Module;

/// <summary>Turns the object away from the camera each frame, so that it is always seen from its front.</summary>
public sealed class Billboard : SceneComponent
{
    public bool freezeRotationX;
    public bool freezeRotationY;
    public bool freezeRotationZ;

    /// <summary>Cameras lie in the plane of the pictures, but look from the front.</summary>
    private static readonly Vector3 Distance = new(0, 0, 10);

    private Transform m_camera = null!;

    protected override void StartStep() => m_camera = World.Camera.Transform;

    protected override void LateFrameStep()
    {
        Vector3 d = Transform.Position - m_camera.Position + Distance;
        d *= new Vector3(freezeRotationX ? 0 : 1, freezeRotationY ? 0 : 1, freezeRotationZ ? 0 : 1);
        if (d.LengthSquared() >= 1e-10f)
        {
            Transform.Angles = new Vector3(-MathF.Atan2(d.Y, new Vector2(d.X, d.Z).Length()), MathF.Atan2(d.X, d.Z), 0) * 180 / MathF.PI;
        }
    }
}
