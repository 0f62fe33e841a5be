/*
 * Turns each drag of Pepe into a fight, a tap or a hand-over to Kai, depending on whether the
 * heart is flying and on whom he is dropped. A drop on the spider woman runs CoFighting, which
 * ends by sending off the heart. While that flies, StartDrag counts taps, and enough of them set
 * IsAvoiding, which the heart reads on arrival. The heart and the falling Pepe call Reset to bring
 * him back.
 */
using Quorvik.Module;

namespace Tamsel;

/// <summary>Pepe, who loses every fight with the spider woman. While her kiss flies he cannot be moved, only tapped awake.</summary>
public sealed class Level232Pepe : DragAndDropOrderUnit
{
    public Level232Arachne arachne = null!;
    public Level232Heart heart = null!;
    public SceneObject idle = null!;
    public SceneObject fight = null!;
    public SceneObject charmed = null!;
    public SceneObject avoid = null!;
    public SimpleAnimationController fightAnim = null!;
    public SimpleAnimationController avoidAnim = null!;
    public SceneObject sweat = null!;
    public HitEffect hitEffectTemplate = null!;
    public Level232Kai kaiMuscled = null!;

    /// <summary>The taps that make him dodge.</summary>
    public int wakeupCount = 5;

    private int tapCount;

    public bool IsAvoiding { get; set; }

    public void SetFight(bool on)
    {
        ShowPose(on ? fight : idle);
        fightAnim.PlayDefault();
        // Leaving the fight pose turns the sweat on, and taking it up again does not turn it off;
        // CoFighting does that.
        sweat.Active |= !on;
    }

    public void SetAvoid() => ShowPose(avoid);

    public void SetCharmed() => ShowPose(charmed);

    public void Reset()
    {
        // Needed after Hide, which switched him off when Kai took him.
        Object.Active = true;
        BackToDefaultPosition();
        SetFight(false);
    }

    public void Hide() => Object.Active = false;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!heart.IsActive)
        {
            SetFight(true);
        }
        else if (!IsAvoiding)
        {
            Wake(point);
        }
    }

    /// <summary>
    /// While the heart flies the base is not called, so he stays where he is.
    /// </summary>
    public override bool UpdateDrag(Vector3 point, Vector3 offset) => heart.IsActive || base.UpdateDrag(point, offset);

    public override void EndDrag()
    {
        IsDragging = false;
        if (heart.IsActive)
        {
            return;
        }

        if (IsIntersects(arachne.col) && !arachne.IsUpset && !level.IsPausing)
        {
            BackToDefaultPosition();
            StartRoutine(CoFighting());
            return;
        }

        // PickUpPepe acts as well as tests: when it returns true, Pepe is already hidden and hangs
        // from Kai. The pause is therefore checked before it.
        if (!level.IsPausing && kaiMuscled.PickUpPepe())
        {
            EndDragNoSound();
            return;
        }

        // Worked out before base.EndDrag, which may move him off her. A drop on her gets this far
        // unpaused when she is upset.
        bool isWardedOff = IsIntersects(arachne.col) && !level.IsPausing;
        base.EndDrag();
        SetFight(false);
        if (isWardedOff)
        {
            level.Announce("WardedOff");
        }
    }

    private void ShowPose(SceneObject pose) =>
        (idle.Active, fight.Active, charmed.Active, avoid.Active) = (pose == idle, pose == fight, pose == charmed, pose == avoid);

    private void Wake(Vector3 point)
    {
        GameController.Instance.SoundAndVibration("Hit", Vibration.Mode.Peek);
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(point, 0.2f, 0.2f, 300);
        // With wakeupCount at 5, taps one to four just show the hit and the fifth makes him dodge.
        // After that IsAvoiding keeps StartDrag from calling this.
        if (++tapCount >= wakeupCount)
        {
            SetAvoid();
            PlaySound("Popup");
            avoidAnim.PlayAnim("Avoid", null);
            IsAvoiding = true;
        }
    }

    /// <summary>
    /// Relies on StartDrag having shown the fight pose. He is locked for the 1.6 seconds of waits
    /// and freed as the heart sets off, since he must then take taps, counted from 0.
    /// </summary>
    private IEnumerator CoFighting()
    {
        (IsInactive, sweat.Active) = (true, false);
        fightAnim.PlayAnim("Fight", null);
        yield return 0.1f;
        arachne.anim.PlayAnim("Attack", null);
        PlaySound("Hit2");
        yield return 0.5f;
        arachne.anim.PlayDefault();
        yield return 0.4f;
        PlaySEInLevel("Hit");
        GameController.Instance.SortSprites(Object, defaultOrder);
        yield return 0.5f;
        PlaySEInLevel("Kiss");
        arachne.PlayOnce("Kiss");
        yield return 0.1f;
        heart.StartMove();
        (IsInactive, tapCount) = (false, 0);
    }
}
