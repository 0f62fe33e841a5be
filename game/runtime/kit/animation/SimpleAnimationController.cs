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

    /// <summary>Looked up on demand, so that it also works on an object that has never been shown.</summary>
    private ClipPlayer? Anim => anim ??= Get<ClipPlayer>();

    /// <summary>Plays a state from its start and calls back once it has been played. An earlier callback is forgotten.</summary>
    /// <param name="key">The state.</param>
    /// <param name="callback">Called when the state has ended.</param>
    /// <param name="isHandleInputState">Whether the input is locked until then.</param>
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

    /// <summary>Plays a state from its start. A pending callback now waits for the end of this state.</summary>
    public void PlayAnimSimple(string key) => PlayAnimSimple(key, isHandleInputState: true);

    /// <param name="key">The state.</param>
    /// <param name="isHandleInputState">Whether the input is unlocked at its end, if a PlayAnim is still pending.</param>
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

    protected override void FrameStep()
    {
        if (isAnimPlaying && NormalizedTime >= 1)
        {
            isAnimPlaying = false;
            if (isHandleInputState)
            {
                GameController.Instance.RunningLevel?.SetInputState(true);
            }

            Action? ended = callback;
            callback = null;
            ended?.Invoke();
        }
    }

    /// <summary>Hiding the object cancels the pending callback; disabling only this component delays it.</summary>
    protected override void DisableStep() => isAnimPlaying &= Object.ActiveInScene;
}
