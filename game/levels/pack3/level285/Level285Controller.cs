/*
 * The steps of the brewing are called from outside, and two flags remember what is in the pot.
 * Powder on top of water goes on with the brewing, while powder in an empty pot, or the whole
 * flower, burns and reloads the level. Level285BreathStick reads both flags before it calls
 * StartBreatch, which plays the ending and completes the level.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>The brewing of Gil's potion: water, the ground flower, and Pepe's breath on the fire.</summary>
public sealed class Level285Controller : SceneComponent
{
    public BoxCollider plateCol = null!;
    public BoxCollider crusherCol = null!;
    public BoxCollider potCol = null!;
    public BoxCollider pepeCol = null!;

    /// <summary>Where the flower settles on the plate, in the mortar and in the pot.</summary>
    public Transform platePos = null!;
    public Transform crusherPos = null!;
    public Transform potPos = null!;
    public Level285Flower flower = null!;
    public SimpleAnimationController potAnim = null!;
    public Level285WaterPot waterPot = null!;
    public Level285Crusher crusher = null!;
    public Level285BreathStick breathStick = null!;

    /// <summary>The steam of the water, and that of the potion.</summary>
    public Particles mistParticle = null!;
    public Particles mistParticleL = null!;
    public SimpleAnimationController pepeAnim = null!;
    public SimpleAnimationController kaiAnim = null!;
    public SimpleAnimationController mageAnim = null!;
    public SceneObject kaiOnHead = null!;
    public SceneObject kaiFlying = null!;
    public SceneObject stoneFired = null!;

    /// <summary>
    /// Set as soon as the pouring starts, not when its animation ends, so powder that follows finds
    /// the water already counted.
    /// </summary>
    public bool IsWaterInPot { get; private set; }

    public bool IsPowderInPot { get; private set; }

    private static Level level => GameController.Instance.level;

    public void PourWater()
    {
        IsWaterInPot = true;
        level.PlaySEInList("Water");
        // The callback brings up the water pot and the steam together, once the pouring has
        // played.
        potAnim.PlayAnim("PourWater", () => waterPot.Object.Active = mistParticle.Object.Active = true, isHandleInputState: true);
    }

    public void PutPowderInPot()
    {
        IsPowderInPot = true;
        // Water must come first. Powder in a dry pot takes the failing branch, and IsPowderInPot
        // then no longer matters because the level reloads.
        if (!IsWaterInPot)
        {
            Burn("PowderInEmpty");
            return;
        }

        level.PlaySEInList("Magic1");
        // Delayed on its own, so the second sound comes half a second later without holding up the
        // animation below.
        GameController.Instance.DelayedAction(() => level.PlaySEInList("Magic2"), 0.5f);
        potAnim.PlayAnim("PowderInWater", () => crusher.Object.Active = true, isHandleInputState: true);
    }

    public void BurnFlower()
    {
        flower.Object.Active = false;
        Burn("BurnFlower");
    }

    /// <summary>
    /// Checks nothing itself: the caller must have made sure that water and powder are both in the
    /// pot.
    /// </summary>
    public void StartBreatch() => StartRoutine(CoBreath());

    private void Burn(string state)
    {
        // Input is not given back here, as the reload follows when the animation ends.
        level.SetInputState(false);
        level.PlaySEInList("Fire");
        level.Announce("Sooty");
        potAnim.PlayAnim(state, level.FailAndReloadLevel);
    }

    private IEnumerator CoBreath()
    {
        level.SetInputState(false);
        GameController.Instance.SoundAndVibration("Switch3", Vibration.Mode.Nope);
        level.PlaySEInList("Bird");
        level.Announce("Brewing");
        // The stick skips its base EndDrag when it starts the breath, so it is hidden here instead
        // of going home.
        breathStick.Object.Active = false;
        pepeAnim.PlayAnimSimple("Breath", isHandleInputState: false);
        (kaiOnHead.Active, kaiFlying.Active) = (false, true);
        level.PlaySEInList("Blow");
        yield return 0.5f;
        level.PlaySEInList("Blow");
        yield return 0.5f;
        SoundManager.Instance.StopBGM();
        level.PlaySEInList("Magic2");
        mistParticleL.Object.Active = stoneFired.Active = true;
        potAnim.PlayAnimSimple("PotionCreated", isHandleInputState: false);
        // With the two half seconds above, the solved sound comes three seconds after the start.
        yield return 2f;
        SoundManager.Instance.PlaySE("Solved2");
        (kaiOnHead.Active, kaiFlying.Active) = (true, false);
        pepeAnim.PlayAnimSimple("Joy", isHandleInputState: false);
        kaiAnim.PlayAnimSimple("Joy", isHandleInputState: false);
        mageAnim.PlayAnimSimple("Complete", isHandleInputState: false);
        stoneFired.Active = mistParticleL.Object.Active = false;
        level.Complete();
    }
}
