using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>The flying monkey. If he gets high enough, time slows at the top of his flight and he has one shot of his own. His landing decides the
/// level.</summary>
public sealed class Level102MonkeyArrow : Arrow
{
    private const float SpinSpeed = 180;

    public Level102Controller controller = null!;
    public Level102Uroboros uroboros = null!;

    /// <summary>What he turns to while time is slow.</summary>
    public Transform target = null!;

    /// <summary>The height above which time can be slow.</summary>
    public float borderY;
    public float StopMotionTimeScale = 0.2f;

    /// <summary>The lowest and highest y to which the camera follows him.</summary>
    public Vector2 camPosYRange;

    /// <summary>His own bow, which lies outside him in the scene.</summary>
    public BowController bowController = null!;

    /// <summary>Below this height he has landed; beyond this x, to either side, he is lost.</summary>
    public float FloorY = -5;
    public float OutX = 20;
    public Transform comebackPos = null!;
    public Sound stopSound = null!;
    public SceneObject body = null!;
    public SimpleAnimationController anim = null!;
    public Vector3 bowControllerOffset = new(0, 1, 0);
    public Level87Star level87Star = null!;

    private bool checkChanceTime;
    private bool isChanceTime;
    private float rotY;
    private bool isFinished;

    private static Level level => GameController.Instance.level;

    public override void Shoot(Vector2 velocity)
    {
        bowController.archerAnim = anim;
        base.Shoot(velocity);
        IsHit = true; // no target takes him for an arrow
    }

    public void StartChanceTime()
    {
        World.TimeScale = StopMotionTimeScale;
        isChanceTime = true;
        anim.PlayAnimSimple("ShootIdle");
        bowController.onShootCallback = OnShoot;
        bowController.Object.Active = true;
        SoundManager.Instance.PlaySE(stopSound);
    }

    public void OnShoot() => EndChanceTime();

    public void EndChanceTime()
    {
        World.TimeScale = 1;
        isChanceTime = false;
        bowController.DisableShoot = true; // plays "Default", and a bow that is still drawn does not go off later
        bowController.Object.Active = false;
    }

    public void CheckComplete()
    {
        if (uroboros.IsDead)
        {
            controller.PlayComplete();
        }
        else
        {
            SetFailed();
        }
    }

    public void SetFailed()
    {
        if (!level.IsStarMode || !level87Star.IsAquired)
        {
            level.FailAndReloadLevel();
        }
    }

    protected override void FrameStep()
    {
        if (isFinished || level.IsPausing)
        {
            return;
        }

        if (Transform.Position.Y < FloorY)
        {
            Land();
        }
        else if (MathF.Abs(Transform.Position.X) > OutX)
        {
            isFinished = true;
            if (isChanceTime)
            {
                EndChanceTime();
            }

            SetFailed();
        }
        else
        {
            Fly();
        }
    }

    protected override void DestroyStep() => World.TimeScale = 1;

    private static float Bearing(Vector3 point) => float.RadiansToDegrees(MathF.Atan2(point.Y, point.X));

    private void Fly()
    {
        bool isHigh = Transform.LocalPosition.Y > borderY;
        if (!checkChanceTime && rb.Velocity.Y < 0)
        {
            checkChanceTime = true;
            if (isHigh)
            {
                StartChanceTime();
            }
        }

        Vector3 place = Transform.Position;
        if (!isChanceTime)
        {
            rotY += World.FrameTime * SpinSpeed;
            Transform.LocalAngles = new Vector3(0, 0, rotY);
        }
        else if (isHigh)
        {
            Transform.LocalAngles = new Vector3(0, 0, Bearing(target.Position) - Bearing(place));
            Face(isRight: target.Position.X > place.X);
            bowController.Transform.Position = place + bowControllerOffset;
        }
        else
        {
            EndChanceTime();
            SoundManager.Instance.PlaySE("Fall");
        }

        Transform camera = World.Camera.Transform;
        camera.Position = camera.Position with { Y = Math.Clamp(place.Y, camPosYRange.X, camPosYRange.Y) };
    }

    private void Land()
    {
        level.SetInputState(false);
        isFinished = true;
        (rb.Velocity, rb.Spin, rb.Type) = (Vector2.Zero, 0, BodyType.Kinematic);
        Transform.Position = comebackPos.Position;
        Transform.LocalAngles = Vector3.Zero;
        Face(isRight: false);
        anim.PlayAnimSimple("Stand");
        GameController.Instance.SoundAndVibration("Landing", Vibration.Mode.Pop);
        CheckComplete();
    }

    private void Face(bool isRight) => body.Transform.LocalAngles = new Vector3(0, isRight ? 0 : 180, 0);
}
