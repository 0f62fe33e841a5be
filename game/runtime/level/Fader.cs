namespace Tamsel;

/// <summary>Fades the screen to black, runs an action, fades back and destroys itself. It counts frames, so it also works during a pause. All input
/// is off until the screen is black.</summary>
public sealed class Fader : SceneComponent
{
    public CanvasGroup cg = null!;

    private Action? action;
    private int targetCount;
    private int count;
    private State state;

    private enum State
    {
        Idle,
        Darkening,
        Acting,
        Clearing,
    }

    /// <summary>Creates a fader and starts it.</summary>
    public static void Fade(int frameCount, Action action) =>
        ResourceManager.LoadAndInstantiate(Common.PATH_FADER, useCache: true).Get<Fader>()!.StartFade(frameCount, action);

    /// <param name="frameCount">How many frames it takes until it is dark, and until it is light again.</param>
    /// <param name="action">What happens in the dark.</param>
    public void StartFade(int frameCount, Action? action)
    {
        (this.action, targetCount, count, state) = (action, frameCount, 0, State.Darkening);
        InputManager.Instance?.EnableAllInput(false);
        SetAlpha(0);
    }

    public void SetAlpha(float a) => cg.Alpha = a;

    protected override void FrameStep()
    {
        if (state == State.Idle)
        {
            return;
        }

        count++;
        float x = float.Min((float)count / targetCount, 1);
        switch (state)
        {
            case State.Darkening:
                SetAlpha(x);
                (state, count) = x < 1 ? (state, count) : (State.Acting, 0);
                break;
            case State.Acting:
                state = State.Clearing;
                InputManager.Instance?.EnableAllInput(true);
                action?.Invoke();
                action = null;
                break;
            default:
                SetAlpha(1 - x);
                if (x >= 1)
                {
                    Object.Destroy();
                }

                break;
        }
    }
}
