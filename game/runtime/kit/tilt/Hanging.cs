namespace Tamsel;

/// <summary>Swings about its pivot when the device is tilted, which shows the player that tilting has an effect.</summary>
public sealed class Hanging : SceneComponent
{
    private const float Stiffness = 0.02f;
    private const float Friction = 0.95f;

    public GyroController gyroController = null!;

    /// <summary>How far it swings at 1 g to the side.</summary>
    public float degrees = 35;

    private float angle;
    private float speed;

    protected override void FrameStep()
    {
        speed = (speed + (((gyroController.Acceleration.X * degrees) - angle) * Stiffness)) * Friction;
        angle += speed;
        Transform.LocalAngles = new Vector3(0, 0, angle);
    }
}
