namespace Tamsel;

/// <summary>The spider's second fight, which only a spell ends. The level needs the sounds "MagicStart" and "Magic".</summary>
public sealed class Level332Controller : SceneComponent
{
    /// <summary>The suit of armour. Pepe climbs to where this object stands.</summary>
    public BoxCollider armorCol = null!;
    public Level332DraggingTorch draggingTorch = null!;
    public Level332Pepe pepe = null!;
    public Level310Enemy spiderBoss = null!;

    /// <summary>Has the state "Magic".</summary>
    public SimpleAnimationController mageAnim = null!;

    /// <summary>The spell, and what gathers around the mage before it.</summary>
    public SceneObject magicParticle = null!;
    public SceneObject mageParticle = null!;
    public Level332LineDrawer line = null!;

    private static Level level => GameController.Instance.level;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        level.PlaySound("Solved2");
        yield return 0.2f;

        line.Clear();
        mageParticle.Active = true;
        mageAnim.PlayAnimSimple("Magic", isHandleInputState: false);
        level.PlaySEInList("MagicStart");
        yield return 1f;

        magicParticle.Active = true;
        mageParticle.Active = false;
        level.PlaySEInList("Magic");
        yield return 0.2f;

        spiderBoss.Dead();
        yield return 1.5f;
        level.Complete();
    }
}
