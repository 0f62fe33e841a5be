namespace Tamsel;

/// <summary>A painting that the King can be put into.</summary>
public sealed class Level256Picture : SceneComponent
{
    public int id;
    public BoxCollider col = null!;

    /// <summary>What sticks to his crown when he comes back out.</summary>
    public Sprite? souvenir;
}
