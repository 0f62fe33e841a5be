namespace Tamsel;

/// <summary>Hangs on its upper end and swings when the world is tilted, so that the player sees what he does.</summary>
public sealed class Hanging : SceneComponent
{
    private const float Degrees = 35; // at 1 g to the side
    private const float Haste = 0.02f;
    private const float Friction = 0.95f;

    public GyroController gyroController = null!;

    private float angle;
    private float speed;

    protected override void FrameStep()
    {
        speed = (speed + (((gyroController.Acceleration.X * Degrees) - angle) * Haste)) * Friction;
        angle += speed;
        Transform.LocalAngles = new Vector3(0, 0, angle);
    }
}
