/*
 * Watches the torches each frame and plays the losing finale. The first burning torch costs the
 * witch her flame and its snap point, so lines can no longer use it. Level203LineDrawer calls
 * Complete once the spell is drawn with the mage on the crystal, and CoComplete then runs the
 * scene with input off until the level ends.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Gordon's duel with the witch, which he loses by getting everything right.</summary>
public sealed class Level203Controller : SceneComponent
{
    public Level203Mage mage = null!;
    public SceneObject mageFrozen = null!;
    public SimpleAnimationController witch = null!;
    public SceneObject witchBook = null!;
    public SceneObject witchShadow = null!;
    public SceneObject witchFire = null!;

    /// <summary>The witch's dark magic, and where it flies.</summary>
    public SceneObject particle = null!;
    public Transform particleTarget = null!;
    public SceneObject gordonParticle = null!;
    public List<Level203Torch> torches = [];
    public LineSnapPoint witchSnapPoint = null!;

    /// <summary>
    /// Goes from true to false once and is never set back, so the torch check and its announcement
    /// happen a single time, even if the torch goes out later.
    /// </summary>
    private bool isWitchFire = true;

    public void Complete() => StartRoutine(CoComplete());

    /// <summary>The witch puts her flame out as soon as a torch burns.</summary>
    protected override void FrameStep()
    {
        if (isWitchFire && torches.Exists(static torch => torch.IsFire))
        {
            isWitchFire = witchFire.Active = witchSnapPoint.IsActive = false;
            mage.level.Announce("Robbed");
        }
    }

    private IEnumerator CoComplete()
    {
        Level level = mage.level;
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
        level.Announce("Spell");
        mage.PlayMagicAnim();
        gordonParticle.Active = true;
        level.PlaySEInList("Charge");
        yield return 1f;
        SoundManager.Instance.PlaySE("Shock");
        yield return 0.1f;

        level.PlaySEInList("DarkMagic");
        particle.Active = mage.sweat.Active = true;
        // Read once before the flight: Lerp needs a fixed start, and the particle's own position
        // changes with every step. At t = 0.5 it is halfway, and Min keeps it from passing the
        // target.
        Vector3 from = particle.Transform.Position;
        yield return GameController.Instance.CoTimeAction(2,
            t => particle.Transform.Position = Vector3.Lerp(from, particleTarget.Position, MathF.Min(t, 1)));
        (mage.Object.Active, mageFrozen.Active) = (false, true);
        SoundManager.Instance.PlaySE("Freezing");
        yield return 0.5f;

        witch.PlayAnimSimple("Laugh", isHandleInputState: false);
        level.PlaySEInList("WitchLaugh");
        // The flame may already be out because of a torch; switching it off here covers the case
        // where it is not.
        witchBook.Active = witchFire.Active = witchShadow.Active = false;
        yield return 0.5f;
        level.CompleteDark(3017);
    }
}
