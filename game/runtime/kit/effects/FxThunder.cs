namespace Tamsel;

/// <summary>A bolt of lightning, with the explosion at the point where it strikes.</summary>
public sealed class FxThunder : SceneComponent
{
    public SceneObject Explosion = null!;
}
