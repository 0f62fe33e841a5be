/*
 * Swaps the throne room for the basement when Level172Abel is dropped on the free stairs. One
 * coroutine shuts input, fades out, exchanges the two roots, starts the new music and fades in.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>Leads from the throne room down into the basement.</summary>
public sealed class Level172Controller : SceneComponent
{
    public SceneObject world = null!;
    public SceneObject basement = null!;
    public FadeCanvas fade = null!;
    public Sound stairSound = null!;

    public void SwitchToBasement() => StartRoutine(CoSwitchToBasement());

    private IEnumerator CoSwitchToBasement()
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Solved2");
        SoundManager.Instance.PlaySE(stairSound);
        SoundManager.Instance.StopBGM();
        yield return fade.CoFadeOut(1);
        (world.Active, basement.Active) = (false, true);
        SoundManager.Instance.PlayBGM(Level172Basement.Music);
        yield return fade.CoFadeIn(1);
        // Turned on last, so nothing can be dragged while the picture is still fading in.
        level.SetInputState(true);
    }
}
