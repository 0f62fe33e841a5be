/*
 * Plays Lucifer's side of the fight when Abel's routines call for it: Attack answers a failed
 * strike, while Upset and then Dead belong to the final one.
 */
namespace Tamsel;

/// <summary>Lucifer, who laughs at a knight without friends.</summary>
public sealed class Level331Lucifer : SceneComponent
{
    /// <summary>Where Abel strikes him.</summary>
    public BoxCollider col = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;

    public void Attack()
    {
        GameController.Instance.level.PlaySEInList("LuciferAttack");
        anim.PlayAnim("Attack", () =>
        {
            // Runs as the callback of the attack animation, so the laugh follows the blow.
            anim.PlayDefault();
            GameController.Instance.level.PlaySEInList("Laugh");
        });
    }

    public void Upset()
    {
        anim.PlayAnimSimple("Upset", isHandleInputState: false);
        sweat.Active = true;
    }

    public void Dead()
    {
        // Takes away the sweat that Upset has shown.
        sweat.Active = false;
        anim.PlayAnimSimple("Dead", isHandleInputState: false);
        Get<NoiseDead>()!.Dead(1, 0.5f, isSetInactive: false);
    }
}
