/*
 * Runs the lock on a door: two hidden panels that can be opened and a row of orbs to be tapped in
 * order. Level271Orb.Detect passes each tap to OrbPressed, which tests it against two separate
 * attempts, one for the door and one for the fairy. Level271Abel opens one panel when he is put
 * down on it, and Level271GilFire burns the other. Neither panel is needed for the lock to work,
 * since OrbPressed looks at the taps alone.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Gil's door, which opens when its orbs are tapped in the order that two panels hide. Another order calls the fairy.</summary>
public sealed class Level271Controller : SceneComponent
{
    public BoxCollider firePanelCol = null!;
    public BoxCollider swordPanelCol = null!;
    public SimpleAnimationController swordPanelAnim = null!;
    public Transform abelActionPos = null!;
    public NoiseDead orbBaseDead = null!;
    public List<Level271Orb> orbs = [];
    public SimpleAnimationController doorAnim = null!;

    /// <summary>The ids of the orbs, in the order that opens the door and in the one that calls the fairy.</summary>
    public List<int> answer = [];
    public List<int> fairyAnswer = [];
    public SimpleAnimationController dropPiecesAnim = null!;
    public SceneObject fairy = null!;

    /// <summary>
    /// Each attempt stays a correct beginning of its own order. They advance independently, so one
    /// tap can extend one attempt and restart the other.
    /// </summary>
    private readonly List<int> currentAnswer = [];
    private readonly List<int> currentAnswerFairy = [];
    private bool isFairyShown;

    public bool IsFirePanelOpen { get; private set; }

    public bool IsSwordPanelOpen { get; private set; }

    private static Level level => GameController.Instance.level;

    /// <summary>Returns whether this tap has opened the door.</summary>
    public bool OrbPressed(Level271Orb orb)
    {
        if (Enter(orb.id, currentAnswer, answer, CheckAnswer))
        {
            StartRoutine(CoComplete());
            return true;
        }

        // Reached only when the tap has not opened the door, so the door goes first if both orders
        // would end on the same tap.
        if (!isFairyShown && Enter(orb.id, currentAnswerFairy, fairyAnswer, CheckAnswerFairy))
        {
            ShowFaily();
            currentAnswerFairy.Clear();
        }

        return false;
    }

    /// <summary>
    /// Compares only as many ids as have been tapped: with the order 2, 1, 3 the attempt 2, 1 is
    /// right so far and 2, 3 is not.
    /// </summary>
    public bool CheckAnswer() => answer.Take(currentAnswer.Count).SequenceEqual(currentAnswer);

    public bool CheckAnswerFairy() => fairyAnswer.Take(currentAnswerFairy.Count).SequenceEqual(currentAnswerFairy);

    public void SwordPanelOpen(Level271Abel abel)
    {
        if (!IsSwordPanelOpen)
        {
            StartRoutine(CoSwordPanelOpen(abel));
        }
    }

    public void FirePanelOpen(Level271GilFire fire)
    {
        // Depth is flattened so that the flame's own Z has no say in whether it lies inside a
        // panel's box.
        Vector3 flame = fire.Transform.Position with { Z = 0 };
        if (!IsFirePanelOpen && firePanelCol.Bounds.Contains(flame))
        {
            IsFirePanelOpen = true;
            firePanelCol.Get<NoiseDead>()!.Dead(2, 0, isSetInactive: true);
            GameController.Instance.DelayedAction(() => SoundManager.Instance.PlaySE("Solved"), 1);
            level.Announce("Burnt");
        }
        else if (!IsSwordPanelOpen && swordPanelCol.Bounds.Contains(flame))
        {
            // Fire leaves the sword panel closed; this only changes the announced state.
            level.Announce("Baked");
        }
    }

    public void ShowFaily()
    {
        isFairyShown = fairy.Active = true;
        if (!User.Instance.IsFairy(level.data.level))
        {
            SoundManager.Instance.PlaySE("Solved");
        }
    }

    /// <summary>Adds a tap to an attempt, and returns whether that is now the whole order. A wrong tap may be the first of a new attempt.</summary>
    private static bool Enter(int id, List<int> attempt, List<int> order, Func<bool> isRightSoFar)
    {
        attempt.Add(id);
        if (isRightSoFar())
        {
            return attempt.Count == order.Count;
        }

        attempt.Clear();
        // A failed attempt keeps at most its last tap. For the order 2, 1, 3, the taps 2, 1, 2
        // leave the attempt at 2, so 1 and 3 still finish it. The order needs at least one id, or
        // this index throws.
        if (id == order[0])
        {
            attempt.Add(id);
        }

        return false;
    }

    private IEnumerator CoSwordPanelOpen(Level271Abel abel)
    {
        level.SetInputState(false);
        // Set before the first wait, so that a second call during the animation starts no second
        // routine.
        IsSwordPanelOpen = true;
        (abel.Transform.Position, abel.Transform.LocalAngles) = (abelActionPos.Position, abelActionPos.LocalAngles);
        abel.anim.PlayAnim("Attack", null);
        level.PlaySEInList("Sword");
        yield return 0.5f;
        GameController.Instance.SoundAndVibration("SmallBomb", Vibration.Mode.Nope);
        swordPanelAnim.PlayAnim("Break", null);
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Solved");
        dropPiecesAnim.Object.Active = true;
        dropPiecesAnim.PlayAnim("Drop", null);
        abel.anim.PlayAnim("Default", null);
        level.SetInputState(true);
    }

    private IEnumerator CoComplete()
    {
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        orbs.ForEach(orb => orb.Light());
        level.Announce(IsFirePanelOpen ? "Bath" : "Guessed");
        yield return 0.5f;
        orbBaseDead.Dead(1, 0, isSetInactive: true);
        orbs.ForEach(orb => orb.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true));
        yield return 0.5f;
        SoundManager.Instance.PlaySE("DoorClose");
        doorAnim.PlayAnim("Open", null);
        yield return 1f;
        level.CompleteWithUIVictory();
    }
}
