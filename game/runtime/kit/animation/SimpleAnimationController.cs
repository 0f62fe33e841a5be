namespace Tamsel;

/// <summary>Plays states of the figure or thing it sits on, and tells when one has ended. Cut-scenes chain its callbacks.</summary>
public sealed class SimpleAnimationController : SceneComponent
{
    private ClipPlayer? anim;
    private string key = "Default";
    private Action? callback;
    private bool isAnimPlaying;
    private bool isHandleInputState;

    /// <summary>How much of the last state has been played: 1 after one full round.</summary>
    public float NormalizedTime => Anim?.ProgressOf(key) ?? 1;

    /// <summary>Also there before the figure has been shown for the first time.</summary>
    private ClipPlayer? Anim => anim ??= Get<ClipPlayer>();

    /// <summary>Plays a state from its start and calls back once it has been played. An earlier callback is forgotten.</summary>
    /// <param name="key">The state.</param>
    /// <param name="callback">Who wants to know.</param>
    /// <param name="isHandleInputState">Whether the player can touch nothing until then.</param>
    public void PlayAnim(string key, Action? callback, bool isHandleInputState = false)
    {
        PlayAnimSimple(key, isHandleInputState);
        this.callback = callback;
        if (isHandleInputState)
        {
            GameController.Instance.level.SetInputState(false);
        }

        isAnimPlaying = true;
    }

    /// <summary>Plays a state from its start. Whoever still waits for an earlier one now waits for this.</summary>
    public void PlayAnimSimple(string key) => PlayAnimSimple(key, isHandleInputState: true);

    /// <param name="key">The state.</param>
    /// <param name="isHandleInputState">Whether the player can touch things again when somebody still waits and it has been played.</param>
    public void PlayAnimSimple(string key, bool isHandleInputState)
    {
        (this.key, this.isHandleInputState) = (key, isHandleInputState);
        if (Anim is null)
        {
            ClipPlayer.Miss(Object, key);
        }

        Anim?.Play(key);
    }

    public void PlayDefault() => PlayAnimSimple("Default", isHandleInputState: false);

    public void PauseAnim() => Anim?.Stop();

    public void ResumeAnim() => Anim?.Resume();

    protected override void FrameStep()
    {
        if (isAnimPlaying && NormalizedTime >= 1)
        {
            isAnimPlaying = false;
            if (isHandleInputState)
            {
                GameController.Instance.level?.SetInputState(true);
            }

            Action? ended = callback;
            callback = null;
            ended?.Invoke();
        }
    }

    /// <summary>Who is hidden calls nobody back; a pause only switches this off for a while.</summary>
    protected override void DisableStep() => isAnimPlaying &= Object.ActiveInScene;
}
