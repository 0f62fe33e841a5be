namespace Tamsel;

/// <summary>Something that floats in the storm, and that the dragon must not touch.</summary>
public sealed class Level68Obstacle : SceneComponent
{
    /// <summary>Lets its picture bob. Without it, it hangs still.</summary>
    public Shader? floatingMaterial;

    protected override void CreateStep()
    {
        SpriteRenderer sr = Get<SpriteRenderer>()!;
        sr.Material = floatingMaterial;
        sr["_TimeOffset"] = World.Decoration.Range(0f, 1f);
    }

    protected override void CollisionEnterStep(Contact contact)
    {
        Level level = GameController.Instance.level;
        if (!level.IsFinished && contact.Other.Object.Tag == "Player")
        {
            level.FailAndReloadLevel();
            contact.Other.Get<Level68Dragon>()?.Dead();
        }
    }
}
