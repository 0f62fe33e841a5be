/*
 * Uses one figure with or without a sword; SetSword shows or hides the sword sprites together.
 */
using Corvane;

namespace Tamsel;

public sealed class OneStrokeMazePlayerPepe : OneStrokeMazePlayer
{
    public SimpleAnimationController anim = null!;
    public List<SpriteRenderer> swords = [];

    protected override SimpleAnimationController Anim => anim;

    public override void SetSword(bool on)
    {
        base.SetSword(on);
        swords.ForEach(sword => sword.Object.Active = on);
    }
}
