namespace Tamsel;

/// <summary>Tells levels which part of a bolt of lightning is the blast where it strikes.</summary>
public sealed class FxThunder : SceneComponent
{
    public SceneObject Explosion = null!;
}
