/*
 * Moves Gil down in each frame after StartFall, speeding up in the air and slowing down in the
 * water, where InWaterTime grows until the controller reads it as a loss.
 */
namespace Tamsel;

/// <summary>Gil, who falls faster and faster once he is dropped, and sinks slowly in the sea.</summary>
public sealed class Level270Gil : SceneComponent
{
    /// <summary>The seconds in the water after which he is gone.</summary>
    public const float SinkTime = 2;

    public Level270Controller controller = null!;
    public SceneObject flying = null!;
    public SceneObject falling = null!;
    public SceneObject sweat = null!;

    /// <summary>Units a second.</summary>
    public float speed = 2;
    public BoxCollider col = null!;

    private bool isFalling;
    private bool isWaterSound;

    public float InWaterTime { get; private set; }

    public void StartFall() => (flying.Active, falling.Active, isFalling) = (false, true, true);

    public void Catched() => (isFalling, Object.Active) = (false, false);

    protected override void FrameStep()
    {
        // The speed changes by a factor per frame, so without the test for zero it would change
        // even while time stands still.
        if (!isFalling || World.FrameTime == 0)
        {
            return;
        }

        Transform.LocalPosition -= Vector3.UnitY * speed * World.FrameTime;
        if (Transform.LocalPosition.Y > controller.waterLevel)
        {
            // From 2 the speed goes to 2.04, then about 2.08, and stops growing at 20.
            speed = MathF.Min(speed * 1.02f, 20);
            return;
        }

        speed = MathF.Max(speed * 0.98f, 2);
        if (!isWaterSound)
        {
            isWaterSound = true;
            GameController.Instance.level.PlaySEInList("Splash");
            GameController.Instance.level.Announce("Missed");
            sweat.Active = false;
            Get<NoiseDead>()!.Dead(SinkTime, 0, isSetInactive: false);
        }

        InWaterTime += World.FrameTime;
        // He stops only once the time is past SinkTime, and the value then stays there for the
        // controller's check.
        isFalling = InWaterTime <= SinkTime;
    }
}
