/*
 * Runs the level from the opening view to the ending. A hero dropped on the other calls
 * StartShoot, which hides both and hands over to the bow controller; ResetShoot undoes this after
 * a cancelled or finished throw. StartFinalScene closes in on the head, plays the timeline and
 * completes the level.
 */
namespace Tamsel;

/// <summary>Simon throws Abel at the lich's head, which flies too high for a straight throw. The targets lie below this object.</summary>
public sealed class Level159Controller : SceneComponent
{
    private const float OpeningTime = 2;
    private const float CloseUpTime = 0.3f;
    private const int EndingMessage = 3009;

    /// <summary>Where the head is struck, and where the camera begins.</summary>
    public Transform finalTargetPos = null!;
    public float finalTargetOrthoSize;
    public Timeline director = null!;
    public Level159Abel abel = null!;
    public Level159Abel simon = null!;
    public Level159BowController bowController = null!;

    private bool isInit;

    public bool IsFinished { get; private set; }

    /// <summary>
    /// Looked up on first use and then kept in the property's own field.
    /// </summary>
    private CameraScrollController Scroller => field ??= Get<CameraScrollController>()!;

    private TouchScrollController TouchScroll => field ??= Get<TouchScrollController>()!;

    /// <summary>
    /// Asked anew for each throw, since IsTarget changes: a gargoyle counts only between flying out
    /// and being hit.
    /// </summary>
    public List<Level159Target> GetAllTargets() => Object.GetAllBelow<Level159Target>().FindAll(target => target.IsTarget);

    public void StartShoot()
    {
        abel.Object.Active = simon.Object.Active = false;
        // The throw starts from Simon's place, whichever of the two was dropped on the other.
        bowController.StartShoot(simon.Transform.Position);
        abel.level.Announce("Lifted");
    }

    public void ResetShoot()
    {
        abel.BackToDefaultPosition();
        simon.BackToDefaultPosition();
        abel.Object.Active = simon.Object.Active = true;
        bowController.Reset();
    }

    public void StartFinalScene() => StartRoutine(CoFinalScene());

    protected override void FrameStep()
    {
        // Runs on the first frame only: the camera jumps to the head, then scrolls back to the
        // zero position in two seconds.
        if (!isInit)
        {
            isInit = true;
            Scroller.SetPos(finalTargetPos.Position);
            TouchScroll.ScrollTo(Vector3.Zero, OpeningTime);
        }
    }

    private IEnumerator CoFinalScene()
    {
        IsFinished = true;
        // Touch scrolling, pinching and the followed target are all switched off before the camera
        // moves, since each could pull against the position and size set below.
        TouchScroll.DisableScroll(true);
        Get<PinchZoomController>()!.IsActive = false;
        Scroller.RemoveTarget();
        Get<MeteoController>()!.IsPausing = true;
        abel.level.SetInputState(false);

        (Vector3 from, float size) = (Scroller.CurrentPosition, World.Camera.Size);
        yield return GameController.Instance.CoTimeAction(CloseUpTime, t =>
        {
            Scroller.SetPos(Vector3.Lerp(from, finalTargetPos.Position, t));
            // From a size of 6 to one of 4, t = 0.5 gives 5, in step with the position.
            World.Camera.Size = float.Lerp(size, finalTargetOrthoSize, t);
        });

        SoundManager.Instance.StopBGM();
        yield return GameController.Instance.CoPlayDirector(director, null);
        // Reached only when the timeline has ended; input is still locked from above.
        abel.level.CompleteDark(EndingMessage);
    }
}
