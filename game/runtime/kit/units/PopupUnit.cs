using Platform.Sounds;
using Quorvik.Module;

namespace Tamsel;

/// <summary>A card, letter or page shown close up. It locks the level's input until a tap anywhere, or the back key, closes it.</summary>
public class PopupUnit : Unit, IBackKeyTarget
{
    public Sound? openSound;
    public Sound? closeSound;

    private bool isTouched;

    void IBackKeyTarget.OnBackKey() => Close();

    protected override void EnableStep()
    {
        isTouched = false;
        Play(openSound);
        Show(Object.GetAbove<Level>()!, true); // it may be open before the level begins
    }

    protected override void FrameStep()
    {
        InputManager.TouchState state = InputManager.Instance.State;
        isTouched = !level.IsPausing && (isTouched || state == InputManager.TouchState.Down);
        if (isTouched && state == InputManager.TouchState.Up)
        {
            Close();
        }
    }

    protected void Close()
    {
        Play(closeSound);
        Show(level, false);
        Object.Active = false;
    }

    private static void Show(Level level, bool on)
    {
        level.SetInputState(!on);
        level.IsTapAwaited = on;
    }

    private static void Play(Sound? sound)
    {
        if (sound is not null)
        {
            SoundManager.Instance.PlaySE(sound);
        }
    }
}
