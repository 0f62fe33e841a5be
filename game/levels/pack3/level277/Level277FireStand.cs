/*
 * Lights a brazier when a burning arrow enters its trigger, then takes one of two paths. A stand
 * with IsFairy set stops its walking carrier and reveals the fairy. The others work as a pair,
 * each pointing to its partner through other, and the one lit second runs the ending. That can be
 * either, so both need doorAnim and bowController.
 */
namespace Tamsel;

/// <summary>A brazier that only a burning arrow lights. Two of them open the door; the one that walks about holds the fairy.</summary>
public sealed class Level277FireStand : SceneComponent
{
    public SceneObject fire = null!;
    public BoxCollider col = null!;

    // The two at the door have these.
    public SimpleAnimationController? doorAnim;
    public Level277FireStand? other;
    public BowController? bowController;

    /// <summary>Whether it holds <see cref="fairy"/>. Then its parent is a <see cref="PatrolCharacter"/>.</summary>
    public bool IsFairy;
    public SceneObject? fairy;

    public bool IsFired { get; private set; }

    private static Level level => GameController.Instance.level;

    public void OnFire()
    {
        if (IsFired)
        {
            return;
        }

        // Set before the partner is checked: the first stand finds the other unlit and does
        // nothing more, and the second finds it lit and opens the door.
        IsFired = fire.Active = true;
        level.PlaySEInList("Fire2");
        level.Announce(IsFairy ? "HotCrab" : "Lit");
        if (IsFairy)
        {
            StartRoutine(CoShowFairy());
        }
        else if (other!.IsFired)
        {
            StartRoutine(CoComplete());
        }
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag != "Arrow" || other.Get<FireArrow>() is not { } arrow)
        {
            return;
        }

        if (arrow.IsFired)
        {
            GameController.Instance.VibrationPop();
            arrow.Object.Destroy();
            // A burning arrow is used up even at a lit stand, where OnFire returns at once.
            OnFire();
        }
        else if (!IsFired && !level.disableInput)
        {
            level.Announce("Cold");
        }
    }

    private IEnumerator CoShowFairy()
    {
        SceneObject carrier = Object.Parent!;
        carrier.Get<PatrolCharacter>()!.IsPausing = true;
        yield return 0.5f;

        fairy!.Transform.Position = col.Bounds.Center;
        fairy.Active = true;
        if (!User.Instance.IsFairy(level.data.level))
        {
            SoundManager.Instance.PlaySE("Solved");
        }

        // Comes last, as the carrier is this stand's parent and the stand disappears along with
        // it.
        carrier.Active = false;
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        bowController!.DisableShoot = true;
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Solved");
        yield return 0.5f;

        SoundManager.Instance.PlaySE("DoorClose");
        doorAnim!.PlayAnimSimple("Open", isHandleInputState: false);
        yield return 1f;

        level.Complete();
    }
}
