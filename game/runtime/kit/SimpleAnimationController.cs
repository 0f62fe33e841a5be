using Platform.Motion;
using Platform.Scene;

namespace Tamsel;

/// <summary>Plays states of the figure or thing it sits on, and tells when one has ended. Cut-scenes chain its callbacks.</summary>
public sealed class SimpleAnimationController : SceneComponent
{
    private ClipPlayer? anim;
    private Action? callback;
    private bool isAnimPlaying;

    /// <summary>How much of the last state has been played: 1 after one full round.</summary>
    public float NormalizedTime => anim?.Progress ?? 1;

    /// <summary>Plays a state from its start and calls back once it has been played.</summary>
    public void PlayAnim(string key, Action? callback)
    {
        anim?.Play(key);
        this.callback = callback;
        isAnimPlaying = true;
    }

    /// <summary>Plays a state from its start. Whoever still waits for an earlier one now waits for this.</summary>
    public void PlayAnimSimple(string key) => anim?.Play(key);

    public void PlayDefault() => PlayAnimSimple("Default");

    protected override void CreateStep() => anim = Get<ClipPlayer>();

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
}
