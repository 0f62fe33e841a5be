/*
 * Turns a drop on the spider into an attack that ends with Abel on the ground. CoAttack sets
 * IsDown, which Level310Kai checks before he calls RemoveShield; dragging Abel again clears it and
 * stands him up, so the shield can be had only while he lies there.
 */
namespace Tamsel;

/// <summary>Abel, who attacks the spider and is knocked down. While he lies there, Kai can take his shield.</summary>
public sealed class Level310Abel : DragAndDropOrderUnit
{
    public SimpleAnimationController anim = null!;
    public Level310Enemy enemy = null!;
    public HitEffect hitEffectTemplate = null!;

    public bool IsDown { get; private set; }

    public bool IsShield { get; private set; } = true;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        if (IsDown)
        {
            IsDown = false;
            anim.PlayDefault();
        }

        base.StartDrag(point, offset);
    }

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(enemy.col))
        {
            EndDragNoSound();
            StartRoutine(CoAttack());
        }
        else
        {
            base.EndDrag();
        }
    }

    public void RemoveShield()
    {
        (IsShield, IsInactive) = (false, true);
        anim.PlayAnimSimple("DownNoShield", isHandleInputState: false);
    }

    private IEnumerator CoAttack()
    {
        level.SetInputState(false);
        // "Down" starts from the callback, so that it follows the blow instead of cutting it off.
        anim.PlayAnim("Attack", () => anim.PlayAnimSimple("Down", isHandleInputState: false));
        yield return 0.4f;
        enemy.Attack();
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(hitEffectTemplate.Transform.Position, 0, 0.5f, 50);
        level.PlaySEInList("Lose");
        yield return 0.8f;
        // Set only after both waits, 1.2 in all, with input locked, so the shield cannot be taken
        // during the fight.
        IsDown = true;
        level.SetInputState(true);
        level.Announce("Fallen");
    }
}
