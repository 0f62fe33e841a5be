/*
 * Keeps two figures for one walker and shows the one that matches HasSword.
 */
using Corvane;

namespace Tamsel;

/// <summary>The King trembles without a sword, and struts with one.</summary>
public sealed class OneStrokeMazePlayerKing : OneStrokeMazePlayer
{
    public SimpleAnimationController animAttack = null!;
    public SimpleAnimationController animCoward = null!;

    /// <summary>
    /// Follows HasSword, so EndAttack must drop the sword before SetIdle for the figure then
    /// visible to play.
    /// </summary>
    protected override SimpleAnimationController Anim => HasSword ? animAttack : animCoward;

    public override void SetSword(bool on)
    {
        base.SetSword(on);
        (animAttack.Object.Active, animCoward.Object.Active) = (on, !on);
    }

    public override void SetIdle() => Act(HasSword ? "AttackIdle" : "Default");
}
