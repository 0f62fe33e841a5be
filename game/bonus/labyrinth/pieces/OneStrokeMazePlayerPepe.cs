using Corvane;

namespace Tamsel;

public sealed class OneStrokeMazePlayerPepe : OneStrokeMazePlayer
{
    public SimpleAnimationController anim = null!;
    public SceneObject sword = null!;

    protected override SimpleAnimationController Anim => anim;

    public override void SetSword(bool on)
    {
        base.SetSword(on);
        sword.Active = on;
    }
}
