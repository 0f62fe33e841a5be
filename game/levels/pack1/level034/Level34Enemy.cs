namespace Tamsel;

/// <summary>A goblin whom the ice spell can freeze.</summary>
public sealed class Level34Enemy : SceneComponent
{
    public SimpleAnimationController anim = null!;

    public void Dead() => anim.PlayAnimSimple("Dead", isHandleInputState: false);
}
