/*
 * Scrolls a tall scene with the finger and, once Complete is called, plays the ending. FrameStep
 * adds the finger's movement since the last frame to the container's y, within scrollYRange.
 * Level133Sky turns scrolling off while a line is drawn, and calls Complete when the sign is
 * right. From then on isFinished blocks scrolling, while a routine calms the storm, brings the
 * container back, moves the ship away and completes the level.
 */
namespace Tamsel;

/// <summary>A ship in a storm, under a tall sky that follows the finger. When the sign is drawn, the storm ends and the ship rows away.</summary>
public sealed class Level133Controller : SceneComponent
{
    /// <summary>All that scrolls.</summary>
    public Transform container = null!;

    /// <summary>Its lowest and highest y.</summary>
    public Vector2 scrollYRange;

    /// <summary>The open book. The sky does not scroll behind it.</summary>
    public SceneObject magicBook = null!;
    public List<SceneObject> stormObjects = [];
    public List<SceneObject> completeObjects = [];
    public List<SimpleAnimationController> paddlers = [];

    /// <summary>The ship's rocking.</summary>
    public ClipPlayer shipAnim = null!;

    private const float ReturnTime = 1;
    private const float LeaveTime = 3;
    private const float LeaveX = 15;
    private const int Strokes = 3;
    private const float StrokeTime = 0.8f;

    private bool isScrolling;
    private Vector3 lastTouchPoint;
    private bool isFinished;
    private bool disablescroll;

    private static Level level => GameController.Instance.level;

    /// <summary>
    /// Clears isScrolling in both cases, so that scrolling begins again with a new touch, which
    /// renews lastTouchPoint. Otherwise the sky would jump by the whole way that the finger went
    /// while drawing.
    /// </summary>
    public void SetScrollDisable(bool disable) => (disablescroll, isScrolling) = (disable, false);

    public void Complete()
    {
        isFinished = true;
        level.SetInputState(false);
        StartRoutine(CoComplete());
    }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (isFinished || magicBook.Active || level.disableInput || input.State == InputManager.TouchState.Up)
        {
            isScrolling = false;
            return;
        }

        Vector3 touch = level.TouchPosition();
        if (input.State == InputManager.TouchState.Down)
        {
            (lastTouchPoint, isScrolling) = (touch, !input.IsPointerOverUIObject());
        }

        if (isScrolling && !disablescroll)
        {
            // The last point is renewed even at the end of the range, so the sky follows at once
            // when the finger turns back. Math.Clamp throws if the lower limit is above the upper.
            float y = Math.Clamp(container.Position.Y + touch.Y - lastTouchPoint.Y, scrollYRange.X, scrollYRange.Y);
            (container.Position, lastTouchPoint) = (container.Position with { Y = y }, touch);
        }
    }

    private static IEnumerator CoSound()
    {
        for (int i = 0; i < Strokes; i++)
        {
            SoundManager.Instance.PlaySE("Splash");
            yield return StrokeTime;
        }
    }

    private IEnumerator CoComplete()
    {
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        stormObjects.ForEach(storm => storm.Active = false);
        completeObjects.ForEach(calm => calm.Active = true);
        shipAnim.Play("Calm");
        paddlers.ForEach(paddler => paddler.PlayAnimSimple("Paddle", isHandleInputState: false));
        level.Announce("Solved");
        yield return null;

        yield return GameController.Instance.CoMove(container, Vector3.Zero, ReturnTime);

        // Not waited for, so the splashes at 0, 0.8 and 1.6 seconds fall within the 3 seconds of
        // the ship's leaving.
        StartRoutine(CoSound());
        yield return GameController.Instance.CoMove(shipAnim.Transform, shipAnim.Transform.Position with { X = LeaveX }, LeaveTime);
        level.Complete();
    }
}
