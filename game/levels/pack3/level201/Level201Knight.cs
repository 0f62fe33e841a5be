/*
 * Turns a drop into either an attack or an ordinary end of drag. A drop that overlaps the rat's
 * hit box starts a blow that sets off the controller's explosion half a second later.
 */
namespace Tamsel;

/// <summary>The mine knight, who strikes the fire rat when he is dropped on her.</summary>
public sealed class Level201Knight : DragAndDropUnit
{
    public Level201FireRat fireRat = null!;

    public void Dead() => Get<NoiseDead>()!.Dead(2, 0, isSetInactive: false);

    public override void EndDrag()
    {
        IsDragging = false;
        if (!level.IsPausing && IsIntersects(fireRat.hitCol))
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
        BackToDefaultPosition();
        level.SetInputState(false);
        Object.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Attack", isHandleInputState: false);
        yield return 0.5f;
        // Explosion acts only while State is Playing, so a blow that lands after the snow has won
        // changes nothing.
        fireRat.controller.Explosion();
    }
}
