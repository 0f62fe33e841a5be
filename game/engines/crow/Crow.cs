namespace Tamsel;

/// <summary>A crow that stands guard and swoops at whoever comes near. The template GuardCrow has it wired.</summary>
public sealed class Crow : SceneComponent
{
    /// <summary>Its two looks. The standing one carries a <see cref="NoiseDead"/> and has the state "Dead".</summary>
    public SceneObject standing = null!;
    public SceneObject flying = null!;
    public SimpleAnimationController animStanding = null!;
    public SimpleAnimationController animFlying = null!;

    /// <summary>Where the flying crow is shown. For <see cref="CoAttack"/> it has the same parent as that.</summary>
    public Transform? attackPosition;

    public void SetIdle()
    {
        (standing.Active, flying.Active) = (true, false);
        animStanding.PlayAnim("Default", null);
    }

    public void Attack()
    {
        (standing.Active, flying.Active) = (false, true);
        animFlying.PlayAnim("Default", null);
        if (attackPosition is not null)
        {
            (flying.Transform.Position, flying.Transform.LocalAngles) = (attackPosition.Position, attackPosition.LocalAngles);
        }
    }

    /// <summary>Tips over, and then dissolves in so many seconds.</summary>
    public void Dead(float time)
    {
        SetIdle();
        animStanding.PlayAnim("Dead", () => standing.Get<NoiseDead>()!.Dead(time, 0, isSetInactive: false));
    }

    public void Reset()
    {
        standing.Get<NoiseDead>()!.ResetAll();
        SetIdle();
    }

    /// <summary>Hovers at <see cref="attackPosition"/> for a while, and then swoops to where the flying crow was, moved by an offset.</summary>
    public IEnumerator CoAttack(float wait, float time, Vector3 offset)
    {
        (Vector3 from, Vector3 to) = (attackPosition!.LocalPosition, flying.Transform.LocalPosition + offset);
        Attack();
        yield return wait;
        yield return GameController.Instance.CoTimeAction(time, t => flying.Transform.LocalPosition = Vector3.Lerp(from, to, MathF.Min(t, 1)));
    }
}
