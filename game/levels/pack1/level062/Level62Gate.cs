/*
 * Keeps one pressed flag per button and turns each change of it into a moved button, a sound and a
 * fading door panel. Level62Angel calls SetAngel or RemoveAngel when a drag ends, and both go
 * through Press before they start the fade. Only when the fade is over does SetSkyActive read the
 * two flags and switch the sky on or off. Level62Sky calls Complete after the right constellation
 * is drawn.
 */
using Platform.Sounds;

namespace Tamsel;

/// <summary>The gate of the sky. Each angel on its button uncovers half of the picture on the door, and both together wake the sky.</summary>
public sealed class Level62Gate : SceneComponent
{
    private const float buttonUpY = 2.875f;
    private const float buttonDownY = 2.5f;

    /// <summary>For each button, the plain panel over its half of the picture.</summary>
    public List<SceneObject> blankDoors = [];
    public List<SceneObject> buttons = [];
    public List<Transform> sittingPositions = [];
    public List<SceneObject> particles = [];
    public Level62Sky sky = null!;
    public Sound setSound = null!;
    public Sound removeSound = null!;
    public SceneObject starGuide = null!;

    /// <summary>What is shown while the sky can be turned.</summary>
    public SceneObject starlight = null!;

    private readonly bool[] IsButtonPressed = [false, false];

    private static Level Level => GameController.Instance.level;

    public void SetAngel(int id)
    {
        // An angel lifted and dropped again on her own button never released it, so the press must
        // not be replayed.
        if (!IsButtonPressed[id])
        {
            Press(id, true);
            StartRoutine(CoSetAngle(id));
        }
    }

    /// <summary>Returns whether she was on her button.</summary>
    public bool RemoveAngel(int id)
    {
        bool wasPressed = IsButtonPressed[id];
        if (wasPressed)
        {
            Press(id, false);
            StartRoutine(CoRemoveAngel(id));
        }

        return wasPressed;
    }

    public void Complete() => starGuide.Active = false;

    private void Press(int id, bool isPressed)
    {
        IsButtonPressed[id] = isPressed;
        Transform button = buttons[id].Transform;
        button.LocalPosition = button.LocalPosition with { Y = isPressed ? buttonDownY : buttonUpY };
    }

    /// <summary>
    /// Has no yield of its own, so the sound and the particles start at the call, while the body of
    /// CoFadePanel waits until the routine runs.
    /// </summary>
    private IEnumerator CoSetAngle(int id)
    {
        SoundManager.Instance.PlaySE(setSound);
        GameController.Instance.VibrationNope();
        particles[id].Clone().Active = true;
        return CoFadePanel(blankDoors[id], 1, isShown: false);
    }

    private IEnumerator CoRemoveAngel(int id)
    {
        SoundManager.Instance.PlaySE(removeSound);
        return CoFadePanel(blankDoors[id], 0.5f, isShown: true);
    }

    private IEnumerator CoFadePanel(SceneObject panel, float seconds, bool isShown)
    {
        Level.SetInputState(false);
        SpriteRenderer picture = panel.Get<SpriteRenderer>()!;
        panel.Active = true;
        // Hiding runs the opacity from 1 to 0, so a quarter of the way through it is 0.75; the
        // clamp catches a t beyond 1.
        yield return GameController.Instance.CoTimeAction(seconds, t => picture.Color = new Color(1, 1, 1, Math.Clamp(isShown ? t : 1 - t, 0, 1)));
        panel.Active = isShown;
        // Opacity is restored after the panel is switched off, so a hidden panel is left opaque.
        picture.Color = Color.White;
        yield return null;
        Level.SetInputState(true);
        SetSkyActive();
    }

    private void SetSkyActive()
    {
        // One angel alone leaves the sky inactive, and taking either away switches it off again.
        bool isActive = IsButtonPressed[0] && IsButtonPressed[1];
        sky.IsInactive = !isActive;
        starlight.Active = isActive;
        starGuide.Active = isActive && Level.IsStarMode;
        if (isActive)
        {
            SoundManager.Instance.PlaySE("Solved");
        }
    }
}
