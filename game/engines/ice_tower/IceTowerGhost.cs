using Quorvik.Module;

namespace Tamsel;

/// <summary>A ghost on patrol, whose place is its middle. Its touch is the end of the mage, unless it is frozen or burnt. It announces its name
/// with "Frozen" or "Returned", such as "MaidFrozen".</summary>
public sealed class IceTowerGhost : SceneComponent
{
    public BoxCollider col = null!;

    /// <summary>The live look, with a <see cref="SimpleAnimationController"/>.</summary>
    public SceneObject ghost = null!;
    public SceneObject frozen = null!;
    public PatrolCharacter patrolCharacter = null!;

    /// <summary>Whether it comes back after it has been burnt.</summary>
    public bool IsDeadAndRevive;

    private const float AwayTime = 2;

    /// <summary>So long, before it is back, it flickers harmlessly where it will stand.</summary>
    private const float ComingTime = 0.9f;

    private IceTowerGhostController? controller;

    public bool IsFrozen { get; private set; }

    public bool IsDead { get; private set; }

    public void Init(IceTowerGhostController controller) => this.controller = controller;

    public void Freeze()
    {
        SetFrozen(true);
        if (controller is not null)
        {
            GameController.Instance.SoundAndVibration(controller.frozenSound, Vibration.Mode.Nope);
        }

        GameController.Instance.level.Announce(Object.Name + "Frozen");
    }

    public void Revive()
    {
        SetFrozen(false);
        Hiss();
    }

    public void Dead() => StartRoutine(CoDead());

    protected override void FrameStep()
    {
        if (!GameController.Instance.level.disableInput && controller is not null && !IsFrozen && !IsDead
            && controller.mage.col.Bounds.Contains(Transform.Position))
        {
            controller.mage.Dead();
        }
    }

    private IEnumerator CoDead()
    {
        SimpleAnimationController look = ghost.Get<SimpleAnimationController>()!;
        Hiss();
        IsDead = patrolCharacter.IsPausing = true;
        look.PlayAnimSimple("Dead", isHandleInputState: false);
        yield return AwayTime - ComingTime;
        if (IsDeadAndRevive)
        {
            patrolCharacter.Reset();
            look.PlayAnimSimple("Coming", isHandleInputState: false);
            yield return ComingTime;
            look.PlayDefault();
            IsDead = patrolCharacter.IsPausing = false;
            GameController.Instance.level.Announce(Object.Name + "Returned");
        }
    }

    private void SetFrozen(bool on)
    {
        ghost.Active = !on;
        IsFrozen = frozen.Active = patrolCharacter.IsPausing = on;
    }

    private void Hiss()
    {
        if (controller is not null)
        {
            GameController.Instance.SoundAndVibration(controller.reviveSound, Vibration.Mode.Peek);
        }
    }
}
