/*
 * Handles the last blow of the level. A drop on the enemy's collider starts a timed attack that
 * ends in the controller's Complete; a drop anywhere else, or during a pause, is an ordinary drop.
 */
namespace Tamsel;

/// <summary>Abel with a heart, whose one blow is enough.</summary>
public sealed class Level292BraveAbel : DragAndDropUnit
{
    public BoxCollider enemyCol = null!;
    public SimpleAnimationController anim = null!;
    public Level292Controller controller = null!;

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(enemyCol))
        {
            StartRoutine(CoAttack());
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoAttack()
    {
        // The hit branch skips base.EndDrag, so the attack itself has to send him back to his
        // place before he swings.
        BackToDefaultPosition();
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        anim.PlayAnimSimple("Attack", isHandleInputState: false);
        level.PlaySEInList("Slash");
        yield return 0.5f;
        level.PlaySEInList("FinalAttack");
        controller.belphegor.Get<SimpleAnimationController>()!.PlayAnimSimple("Surprise", isHandleInputState: false);
        controller.belphegor.Get<NoiseDead>()!.Dead(2, 0, isSetInactive: false);
        controller.sweat.Active = controller.mist.Active = controller.mistBelphegor.Active = false;
        yield return 1f;
        controller.Complete();
    }
}
