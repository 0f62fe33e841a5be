namespace Tamsel;

/// <summary>Renumbers the pictures of its object from <see cref="order"/> on, when the level begins.</summary>
public sealed class InitialSpriteOrder : SceneComponent
{
    public int order;

    /// <summary>Whether its particles are renumbered too, in front of its pictures.</summary>
    public bool IsParticleInclude;

    protected override void StartStep()
    {
        if (IsParticleInclude)
        {
            GameController.Instance.SortSpritesAndParticles(Object, order, isParticleBack: false);
        }
        else
        {
            GameController.Instance.SortSprites(Object, order);
        }
    }
}
