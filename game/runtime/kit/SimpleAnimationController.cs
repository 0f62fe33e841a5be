using Platform.Motion;
using Platform.Scene;

namespace Tamsel;

/// <summary>Plays states of the figure or thing it sits on, and tells when one has ended. Cut-scenes chain its callbacks.</summary>
public sealed class SimpleAnimationController : SceneComponent
{
    private ClipPlayer? anim;
    private string key = "Default";
    private Action? callback;
    private bool isAnimPlaying;

    /// <summary>How much of the last state has been played: 1 after one full round.</summary>
    public float NormalizedTime => Anim?.ProgressOf(key) ?? 1;

    /// <summary>Also there before the figure has been shown for the first time.</summary>
    private ClipPlayer? Anim => anim ??= Get<ClipPlayer>();

    /// <summary>Plays a state from its start and calls back once it has been played. An earlier callback is forgotten.</summary>
    public void PlayAnim(string key, Action? callback)
    {
        PlayAnimSimple(key);
        this.callback = callback;
        isAnimPlaying = true;
    }

    /// <summary>Plays a state from its start. Whoever still waits for an earlier one now waits for this.</summary>
    public void PlayAnimSimple(string key)
    {
        this.key = key;
        Anim?.Play(key);
    }

    public void PlayDefault() => PlayAnimSimple("Default");

    public void PauseAnim() => Anim?.Stop();

    public void ResumeAnim() => Anim?.Resume();

    protected override void FrameStep()
    {
        if (isAnimPlaying && NormalizedTime >= 1)
        {
            isAnimPlaying = false;
            Action? ended = callback;
            callback = null;
            ended?.Invoke();
        }
    }

    /// <summary>Who is hidden calls nobody back; a pause only switches this off for a while.</summary>
    protected override void DisableStep() => isAnimPlaying &= Object.ActiveInScene;
}
