/*
 * Counts shakes in FrameStep until the target is reached, then runs the fall and its outcome in
 * CoFinish. Gil moves himself and adds up his time in the water; CoFinish compares his place with
 * the ship's catch area in every frame and ends in a catch or a reload. The state field links the
 * parts: leaving Shaking stops the counting, and leaving Falling stops the camera that follows
 * him.
 */
namespace Tamsel;

/// <summary>Five quick shakes make the crows drop Gil. The ship must lie under him by then.</summary>
public sealed class Level270Controller : SceneComponent
{
    public GyroController gyro = null!;
    public Level270Ship ship = null!;
    public List<Level270Crow> crows = [];
    public Level270Gil gil = null!;
    public CameraScrollController cameraScrollController = null!;
    public TouchScrollControllerUnit touchScrollController = null!;

    /// <summary>The height of the sea, measured like Gil's own place.</summary>
    public float waterLevel;
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject complete = null!;

    /// <summary>The arrow that leads down to the ship.</summary>
    public SceneObject below = null!;
    public int shakeTarget = 5;

    /// <summary>The seconds without a shake after which the count begins again.</summary>
    private const float resetTime = 1;
    private const float ScrollTime = 0.6f;
    private const int CaughtMessage = 3026;

    private int shakeCount;
    private float lastShakeTime;
    private State state;

    private enum State
    {
        Shaking,
        Falling,
        Decided,
    }

    private static Level level => GameController.Instance.level;

    public void ScrollDown() => touchScrollController.ScrollTo(ship.Transform.Position, ScrollTime);

    protected override void FrameStep()
    {
        if (level.disableInput || state != State.Shaking)
        {
            return;
        }

        bool isGilSeen = level.IsInScreenUpdate(gil.col.Bounds);
        below.Active = isGilSeen;

        // The pause is measured from the last counted shake. Shakes at 10.0, 10.4 and 10.9 count
        // as three, but one at 11.9 starts again at one.
        if (World.Time - lastShakeTime >= resetTime)
        {
            shakeCount = 0;
        }

        if (!gyro.UpdateShakeCount(isFirstTime: false))
        {
            return;
        }

        // A shake while Gil is off the screen only gives the hint. It neither counts nor renews
        // lastShakeTime, so a running count can expire meanwhile.
        if (!isGilSeen)
        {
            if (!level.IsShowing("LookUp"))
            {
                level.Announce("LookUp");
            }

            return;
        }

        lastShakeTime = World.Time;
        level.Announce("Shaken");
        if (++shakeCount >= shakeTarget)
        {
            state = State.Falling;
            StartRoutine(CoFinish());
        }
    }

    private IEnumerator CoFinish()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved");
        touchScrollController.DisableScroll(true);
        cameraScrollController.RemoveTarget();
        // The state must already be Falling here, or the loop in CoFollowGil would end at once.
        StartRoutine(CoFollowGil());
        gil.StartFall();
        crows.ForEach(crow => crow.Escape());
        GameController.Instance.VibrationNope();
        level.PlaySEInList("BirdVoice2");
        level.Announce("Dropped");
        // The catch is tested before the time in the water, so it wins if both are true in the
        // same frame.
        while (!ship.catchRect.Bounds.Contains(gil.Transform.Position))
        {
            if (gil.InWaterTime >= Level270Gil.SinkTime)
            {
                state = State.Decided;
                level.FailAndReloadLevel();
                yield break;
            }

            yield return null;
        }

        gil.Catched();
        ship.Catch();
        GameController.Instance.VibrationNope();
        level.PlaySEInList("Catch");
        level.Announce("Landed");
        state = State.Decided;
        yield return 0.8f;
        level.PlaySEInList("Show");
        ship.ShowGil();
        level.Announce("Caught");
        yield return 0.5f;
        // The two scenes are swapped and the camera is reset between the fades, so that the change
        // is covered.
        yield return fade.CoFadeOut(1);
        (world.Active, complete.Active) = (false, true);
        level.ResetCamera();
        yield return fade.CoFadeIn(1);
        level.CompleteSpecial(CaughtMessage);
    }

    private IEnumerator CoFollowGil()
    {
        while (state == State.Falling)
        {
            Vector3 view = cameraScrollController.CurrentPosition;
            // Closes a fifth of the gap per frame, whatever the frame time: a gap of 10 becomes 8,
            // then 6.4, before the rounding to pixels.
            view.Y = float.Lerp(view.Y, gil.Transform.Position.Y, 0.2f);
            cameraScrollController.SetPos(cameraScrollController.AdjustPosition(cameraScrollController.OnWholePixel(view)));
            yield return null;
        }
    }
}
