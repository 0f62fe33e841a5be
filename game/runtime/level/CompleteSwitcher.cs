namespace Tamsel;

/// <summary>Ends a level on a picture of its own: the chime, a fade to black, the other picture, and then the victory. It stands on an
/// object that is never hidden. The clip of the other picture starts in the dark, a second before the victory; a longer gag gets
/// its time from the scene's state "Closing" (<see cref="PuzzleShow"/>).</summary>
public sealed class CompleteSwitcher : SceneComponent
{
    public SceneObject world = null!;
    public FadeCanvas fade = null!;
    public SceneObject completeImage = null!;

    private const float FadeTime = 1;

    /// <param name="isSpecial">Whether the victory has a headline.</param>
    /// <param name="messageId">That headline.</param>
    /// <param name="delay">Seconds from the chime to the fade.</param>
    public void Complete(bool isSpecial, int messageId, float delay) => StartRoutine(CoComplete(isSpecial, messageId, delay));

    public IEnumerator CoComplete(bool isSpecial, int messageId, float delay)
    {
        Level level = GameController.Instance.level;
        level.SetInputState(false);
        SoundManager.Instance.StopBGM();
        SoundManager.Instance.PlaySE("Solved2");
        yield return delay;
        yield return fade.CoFadeOut(FadeTime);
        (world.Active, completeImage.Active) = (false, true);
        yield return fade.CoFadeIn(FadeTime);
        level.EndAfter("Closing", isSpecial ? () => level.CompleteSpecial(messageId) : level.Complete);
    }
}
