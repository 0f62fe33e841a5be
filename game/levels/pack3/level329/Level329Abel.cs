/*
 * Runs Abel's part of the battle from the moment he is given the orb. ReceiveOrb refuses it during
 * an attack or while the eye is closed; otherwise it calls the controller's final attack or starts
 * CoAttack. That routine goes by waits alone: jump, guard, hit, closing of the eye, landing.
 */
namespace Tamsel;

/// <summary>Abel, who jumps at Lucifer as soon as he has the orb. It shields him from the meteor.</summary>
public sealed class Level329Abel : Level329Character
{
    /// <summary>Plays "Attack", "FinalAttack" and "Default".</summary>
    public SimpleAnimationController anim = null!;
    public SceneObject finalAttackEffect = null!;

    /// <summary>The core of the orb in his hands.</summary>
    public Transform orbHeart = null!;

    /// <summary>Shown where the orb stops the meteor.</summary>
    public SceneObject guardEffectTemplate = null!;

    /// <summary>
    /// Set for the whole of CoAttack, about 4.2 s. Meanwhile a second orb is refused and the orb
    /// target stays hidden.
    /// </summary>
    private bool isAttacking;
    private bool isOrbDragging;

    public override void ReceiveOrb()
    {
        if (isAttacking || controller.lucifer.state == FinalLucifer.State.CloseEye)
        {
            level.PlaySEInList("Cancel");
            return;
        }

        base.ReceiveOrb();
        // CoAttack leaves the heart at double size, so each new orb has to start from one again.
        orbHeart.LocalScale = Vector3.One;
        if (controller.IsFinal)
        {
            controller.FinalAttack();
        }
        else
        {
            StartRoutine(CoAttack());
        }
    }

    public override void ShowOrbTarget(bool on)
    {
        // Remembered even when the target stays hidden, so that CoAttack can show it at its end if
        // the drag is still going on.
        isOrbDragging = on;
        base.ShowOrbTarget(on && !isAttacking);
    }

    public IEnumerator CoFinalAttack()
    {
        Play("FinalAttack");
        level.PlaySEInList("Jump");
        yield return 0.5f;
        RemoveOrb();
        yield return 0.8f;
        finalAttackEffect.Active = true;
        level.PlaySEInList("FinalAttack");
        yield return 1f;
        Play("Default");
    }

    private IEnumerator CoAttack()
    {
        isAttacking = true;
        Play("Attack");
        level.PlaySEInList("Jump");
        // The flight time of 0.7 s equals the two waits that follow, 0.5 + 0.2, so the guard
        // appears as the meteor arrives. Change them together.
        controller.lucifer.StartMeteoAttack(anim.Transform, -6, 0.7f, 3);
        yield return 0.5f;
        orbHeart.LocalScale = new Vector3(2);
        yield return 0.2f;
        level.PlaySEInList("Guard");
        SceneObject guard = guardEffectTemplate.Clone(anim.Object);
        (guard.Transform.LocalPosition, guard.Transform.LocalScale, guard.Active) = (Vector3.Zero, new Vector3(3), true);
        RemoveOrb();
        yield return 0.5f;
        level.PlaySEInList("Sword");
        controller.ShowHitEffect();
        yield return 0.2f;
        if (!controller.IsFinal) // a spell that is cast meanwhile has beaten Lucifer for good
        {
            controller.lucifer.CloseEye();
        }

        yield return 0.8f;
        controller.castleShake.StartShake(0.25f, 0.1f);
        level.PlaySEInList("Shake");
        yield return 1f;
        Play("Default");
        ShowSweat(1, 0);
        yield return 1f;
        // Has to come before ShowOrbTarget, which shows nothing while this is set.
        isAttacking = false;
        if (isOrbDragging)
        {
            ShowOrbTarget(true);
        }
    }

    private void Play(string state) => anim.PlayAnimSimple(state, isHandleInputState: false);
}
