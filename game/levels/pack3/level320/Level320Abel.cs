/*
 * Handles the end of Abel's drag. A drop beside the lock, or during a pause, goes to the base
 * class; a drop on it sends him back to his place and starts one of two routines, chosen by
 * whether all the eyes of the lock are open. Both routines take the input away first, and only the
 * miss gives it back, since the other ends the level.
 */
namespace Tamsel;

/// <summary>Abel, who strikes the lock that he is dropped on.</summary>
public sealed class Level320Abel : DragAndDropUnit
{
    public Level320Controller controller = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;

    public override void EndDrag()
    {
        if (level.IsPausing || !IsIntersects(controller.devilLock.col))
        {
            base.EndDrag();
            return;
        }

        IsDragging = false;
        BackToDefaultPosition();
        level.Announce("Default"); // what he was doing must not cut his blow short
        StartRoutine(controller.devilLock.IsAllOpened ? CoComplete() : CoMiss());
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        // The delay of 0.5 equals the two waits below, 0.2 and 0.3, so the lock begins to go with
        // the "Vanish" sound.
        controller.devilLock.Dead(1, 0.5f);
        anim.PlayAnim("Attack", null);
        yield return 0.2f;
        level.PlaySEInList("Attack");
        yield return 0.3f;
        level.PlaySEInList("Vanish");
        yield return 1f;
        SoundManager.Instance.PlaySE("Solved2");
        controller.doorAnim.PlayAnimSimple("Open", isHandleInputState: false);
        level.PlaySEInList("Door");
        level.Announce("Entering");
        yield return 2f;
        level.CompleteAfter("KeyFound");
    }

    private IEnumerator CoMiss()
    {
        level.SetInputState(false);
        anim.PlayAnimSimple("Miss", isHandleInputState: false);
        yield return 0.2f;
        level.PlaySEInList("Miss");
        yield return 0.8f;
        sweat.Active = true;
        level.PlaySEInList("Darkness");
        level.Announce("Dreaming");
        controller.ShowButtonParticle();
        yield return 0.4f;
        sweat.Active = false;
        level.SetInputState(true);
    }
}
