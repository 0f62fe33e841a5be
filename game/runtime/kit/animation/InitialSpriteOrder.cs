namespace Tamsel;

/// <summary>Gives the pictures of a thing their orders from a number on, when the level begins.</summary>
public sealed class InitialSpriteOrder : SceneComponent
{
    public int order;

    /// <summary>Whether its effects are numbered too. They come in front.</summary>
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
