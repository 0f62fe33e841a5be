namespace Tamsel;

/// <summary>The last battle, on the roof of the home castle.</summary>
public sealed class Level329Controller : SceneComponent
{
    public ShakeController castleShake = null!;

    /// <summary>Where Lucifer's own meteors land. Only the first is used.</summary>
    public List<Transform> castleAttackPoints = [];
}
