namespace Tamsel;

/// <summary>Turns all the time.</summary>
public sealed class AutoRotation : SceneComponent
{
    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float rotationAngle = -90;

    private float rot;

    protected override void FrameStep()
    {
        rot = (rot + (rotationAngle * World.FrameTime)) % 360;
        Transform.LocalAngles = new Vector3(0, 0, rot);
    }
}
