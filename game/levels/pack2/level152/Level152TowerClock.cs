namespace Tamsel;

/// <summary>A dial whose one hand runs by itself and can be turned. Its angles are degrees from twelve o'clock, counted the way it runs.</summary>
public sealed class Level152TowerClock : SceneComponent
{
    public Level152Controller controller = null!;
    public Transform clockHand = null!;

    /// <summary>The seconds of one round.</summary>
    public float TimeToRound = 10;
    public bool isClockwise;
    public float StartAngle;

    /// <summary>The arcs in which its head sleeps and in which it counts for the star. They may end beyond 360.</summary>
    public Vector2 sleepAngle;
    public Vector2 starTimeAngle;

    private BoxCollider col = null!;
    private bool isTouching;
    private float lastAngle;

    public float CurrentTime { get; private set; }

    /// <summary>The share of a round, from 0 to 1, also when the hand has been turned back beyond its start.</summary>
    public float T => (CurrentTime / TimeToRound) - MathF.Floor(CurrentTime / TimeToRound);

    private float Circle => isClockwise ? -360 : 360;

    public bool IsSleepTime => IsIn(sleepAngle);

    public bool IsStarTime => !isTouching && IsIn(starTimeAngle);

    /// <summary>The direction from its middle to the finger, in degrees.</summary>
    public float GetAngle()
    {
        Vector3 way = InputManager.Instance.WorldTouchPosition - Transform.Position;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    protected override void StartStep()
    {
        col = Get<BoxCollider>()!;
        CurrentTime = StartAngle / 360 * TimeToRound;
    }

    protected override void FrameStep()
    {
        if (GameController.Instance.level.disableInput)
        {
            Hold(false);
            return;
        }

        CurrentTime += isTouching ? 0 : World.FrameTime;
        clockHand.LocalAngles = new Vector3(0, 0, T * Circle);
        if (isTouching && InputManager.Instance.State == InputManager.TouchState.Up)
        {
            Hold(false);
            SoundManager.Instance.PlaySE("Switch3");
        }
        else if (GameController.Instance.IsTouchDown(col))
        {
            Hold(true);
            lastAngle = GetAngle();
            SoundManager.Instance.PlaySE("Switch2");
        }

        if (isTouching)
        {
            float angle = GetAngle();
            CurrentTime += (angle - lastAngle) / Circle * TimeToRound;
            lastAngle = angle;
        }
    }

    private void Hold(bool on)
    {
        if (isTouching != on)
        {
            isTouching = on;
            controller.SetDisableScroll(on);
        }
    }

    private bool IsIn(Vector2 arc)
    {
        float angle = T * 360;
        return (angle < arc.X ? angle + 360 : angle) < arc.Y;
    }
}
