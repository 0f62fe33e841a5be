/*
 * Plays the closing sequence after Level171Balloon.SwichToAbel has put Abel into the dream.
 * Complete starts one coroutine, whose yielded numbers and fades set the pace: the king takes his
 * sword, the balloon bursts, and the final image replaces the world.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The ending: the King finds Abel in his dream, and bursts it.</summary>
public sealed class Level171Controller : SceneComponent
{
    public FadeCanvas fade = null!;
    public SceneObject world = null!;
    public SceneObject completeImage = null!;
    public Level171King king = null!;
    public SceneObject kingSurprise = null!;
    public SceneObject balloon = null!;
    public Sound swordTapSound = null!;
    public Sound swordSound = null!;
    public SceneObject princessSurpriseFace = null!;

    public void Complete() => StartRoutine(CoComplete());

    private IEnumerator CoComplete()
    {
        // Input goes off before the first wait and is not turned on again here, so no drag or tap
        // can interrupt the sequence.
        king.level.SetInputState(false);
        king.level.Announce("Swapped");
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.StopBGM();
        yield return 1f;
        (kingSurprise.Active, king.Object.Active) = (false, true);
        king.Get<SimpleAnimationController>()!.PlayAnimSimple("Sword");
        SoundManager.Instance.PlaySE(swordTapSound);
        yield return 0.2f;
        balloon.Get<NoiseDead>()!.Dead(1, 0, isSetInactive: true);
        SoundManager.Instance.PlaySE(swordSound);
        princessSurpriseFace.Active = true;
        yield return 0.5f;
        SoundManager.Instance.PlaySE("Shock");
        // The swap below waits until the fade-out has finished, which hides the change.
        yield return fade.CoFadeOut(1);
        (world.Active, completeImage.Active) = (false, true);
        king.level.CompleteWithDarkSound();
        yield return fade.CoFadeIn(0.5f);
    }
}
