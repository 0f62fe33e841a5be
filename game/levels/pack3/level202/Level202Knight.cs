/*
 * Runs the knight's charge and the parry that follows it. A drop on the behemoth starts CoAttack,
 * which sends him home, locks him with IsInactive and, unless the fight is over, has the
 * controller start the rage. While isDown is set, TriggerEnterStep can turn one arrow towards
 * arrowTargetPos. The controller calls EndBullMode when the rage runs out, and that makes him
 * draggable again.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The mine knight. His charge enrages the behemoth and lays him flat, and then one arrow glances off the shield on his back.</summary>
public sealed class Level202Knight : DragAndDropUnit
{
    private const float ParrySpeed = 30;

    public SimpleAnimationController anim = null!;
    public Level202Controller controller = null!;
    public BoxCollider behemothCol = null!;
    public Arrow arrowTemplate = null!;

    /// <summary>Where a parried arrow starts, and where it flies.</summary>
    public Transform arrowHitPos = null!;
    public Transform arrowTargetPos = null!;

    /// <summary>The flash of a parry.</summary>
    public SpriteRenderer effect = null!;

    private Vector2 arrowV;
    /// <summary>
    /// Set by the first arrow to touch him while down and cleared only when he next lies down, so
    /// each charge gives one parry at most.
    /// </summary>
    private bool isArrowHit;
    private bool isDown;

    public override void EndDrag()
    {
        IsDragging = false;
        if (IsIntersects(behemothCol) && !level.IsPausing)
        {
            StartRoutine(CoAttack());
        }
        else
        {
            base.EndDrag();
        }
    }

    public void EndBullMode()
    {
        anim.PlayDefault();
        (isDown, IsInactive) = (false, false);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        Vector3 way = (arrowTargetPos.Position - arrowHitPos.Position).Direction();
        arrowV = new Vector2(way.X, way.Y);
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (!isDown || isArrowHit || other.Object.Tag != "Arrow")
        {
            return;
        }

        // Set before the IsHit check, so an arrow that has already hit something uses up the parry
        // too. It also keeps the clone made below from being parried in turn.
        isArrowHit = true;
        if (other.Get<Arrow>() is not { IsHit: false })
        {
            return;
        }

        SceneObject parried = arrowTemplate.Object.Clone(level.Object);
        (parried.Transform.LocalScale, parried.Transform.Position) = (new Vector3(0.5f), arrowHitPos.Position);
        parried.Get<Arrow>()!.Shoot(arrowV * ParrySpeed);
        GameController.Instance.SoundAndVibration("SwordHit", Vibration.Mode.Pop);
        other.Object.Destroy();
        effect.Object.Active = true;
        // Alpha falls from 1 to 0 in half a second: at t = 0.25 it is 0.75. The Max stops it going
        // negative if t passes 1.
        GameController.Instance.TimeAction(0.5f, t => effect.Color = new Color(1, 1, 1, MathF.Max(1 - t, 0)));
    }

    private IEnumerator CoAttack()
    {
        level.SetInputState(false);
        BackToDefaultPosition();
        // Stays set through the whole rage, as only EndBullMode clears it.
        IsInactive = true;
        anim.PlayAnim("Attack", () =>
        {
            anim.PlayAnimSimple("Down", isHandleInputState: false);
            (isArrowHit, isDown) = (false, true);
        });
        yield return 0.5f;
        GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Nope);

        // An arrow that was still in the air may have ended the fight.
        if (!controller.IsComplete)
        {
            level.SetInputState(true);
            controller.StartBullMode();
        }
    }
}
