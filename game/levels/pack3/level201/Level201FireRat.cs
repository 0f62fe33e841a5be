namespace Tamsel;

/// <summary>The mother of the fire rats.</summary>
public sealed class Level201FireRat : ArrowTarget
{
    public NoiseDead noiseDead = null!;

    /// <summary>Where the knight is dropped to strike her.</summary>
    public BoxCollider hitCol = null!;
    public Level201Controller controller = null!;

    /// <summary>What is hidden when she explodes.</summary>
    public List<SceneObject> removeObjects = [];

    public void Dead()
    {
        removeObjects.ForEach(thing => thing.Active = false);
        noiseDead.Dead(1, 0, isSetInactive: false);
    }

    public void Freeze() => Object.GetBelow<SimpleAnimationController>()!.PlayAnimSimple("Dead", isHandleInputState: false);

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        controller.Explosion();
    }
}
