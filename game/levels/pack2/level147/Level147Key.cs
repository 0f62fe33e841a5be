/*
 * Lets the hero pick up a key by touch and opens a distant door in answer. FrameStep compares
 * colliders: reaching the door announces that it is locked, and touching the key from its own side
 * of the room starts CoGet. That routine holds input while the view scrolls to the door, the door
 * opens and the view scrolls back.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The key that opens the door from afar. The level announces "Locked" when the hero tries the door without it.</summary>
public sealed class Level147Key : SceneComponent
{
    public SceneObject doorClose = null!;
    public BoxCollider doorCol = null!;
    public PhysicalDragUnit player = null!;
    public TouchScrollController touchScrollController = null!;
    public SimpleAnimationController doorAnim = null!;

    /// <summary>Whether it lies on the ceiling.</summary>
    public bool IsFlip;

    private FlipGameUnit flipUnitPlayer = null!;
    private BoxCollider col = null!;
    private bool isGet;
    private bool isAtDoor;

    protected override void CreateStep() => col = Get<BoxCollider>()!;

    protected override void StartStep() => flipUnitPlayer = player.Get<FlipGameUnit>()!;

    protected override void FrameStep()
    {
        // Once the key is taken, neither door nor key is tested again, so CoGet starts only once
        // and "Locked" is no longer announced.
        if (isGet)
        {
            return;
        }

        (bool wasAtDoor, isAtDoor) = (isAtDoor, doorCol.Bounds.Overlaps(player.col.Bounds));
        // Announces only on the frame where the overlap begins. He must leave the door and come
        // back to hear it again.
        if (isAtDoor && !wasAtDoor)
        {
            GameController.Instance.level.Announce("Locked");
        }

        if (flipUnitPlayer.IsFlip == IsFlip && col.Bounds.Overlaps(player.col.Bounds))
        {
            isGet = true;
            StartRoutine(CoGet());
        }
    }

    private IEnumerator CoGet()
    {
        Level level = GameController.Instance.level;
        CameraScrollController view = touchScrollController.cameraScrollController;
        level.SetInputState(false);
        level.Announce("GotKey");
        yield return 0.1f;
        (Vector3 start, Vector3 end) = (touchScrollController.scrollTarget.Position, doorClose.Transform.Position);
        yield return view.CoScroll(start, end, 0.5f, null);
        yield return 0.2f;
        GameController.Instance.SoundAndVibration("OpenDoor", Vibration.Mode.Pop);
        doorClose.Active = false;
        doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
        player.goalCol = doorCol;
        // Only the picture goes now. The object stays active until the routine has done its last
        // step.
        Object.GetBelow<SpriteRenderer>()!.Enabled = false;
        yield return 1f;
        yield return view.CoScroll(end, start, 0.3f, null);
        // Following resumes only when the view is back at start, the place scrollTarget had when
        // the scroll began.
        view.SetTarget(touchScrollController.scrollTarget);
        level.SetInputState(true);
        Object.Active = false;
    }
}
