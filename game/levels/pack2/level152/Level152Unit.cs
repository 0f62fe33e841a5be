/*
 * Judges where a dragged unit is dropped: away from the door or during a pause the base class ends
 * the drag, at the door the unit gets out or the level fails. Whether all heads sleep at that
 * moment decides. Whichever unit gets out second finds IsExit set on the other and starts the
 * ending.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>One of the two who must be carried through the door while the whole dog sleeps.</summary>
public sealed class Level152Unit : DragAndDropUnit
{
    public Level152Controller controller = null!;
    public int defaultSortOrder;
    public BoxCollider doorCol = null!;
    public Level152Cerberus cerberus = null!;
    public Level152Unit other = null!;
    public SceneObject sweat = null!;

    public bool IsExit { get; private set; }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        controller.SetDisableScroll(true);
        GameController.Instance.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
    }

    public override void EndDrag()
    {
        // Stands before each return, so that scrolling is given back however the drag ends.
        controller.SetDisableScroll(false);
        if (level.IsPausing || !IsIntersects(doorCol))
        {
            base.EndDrag();
            GameController.Instance.SortSprites(Object, defaultSortOrder);
            return;
        }

        (IsDragging, IsInactive, sweat.Active, IsExit) = (false, true, false, cerberus.IsSleepAll);
        Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        if (!IsExit)
        {
            // The level runs the routine, since Dead is asked to set this object inactive.
            level.StartRoutine(CoFailed());
            return;
        }

        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Pop);
        if (other.IsExit)
        {
            controller.Complete();
        }
    }

    private IEnumerator CoFailed()
    {
        level.SetInputState(false);
        cerberus.Angry();
        level.Announce("Caught");
        yield return 0.5f;
        level.FailAndReloadLevel();
    }
}
