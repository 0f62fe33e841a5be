using System.Numerics;

namespace Platform.Input;

/// <summary>The thing in the player's hands: what he does to it, and what it can do for the game. Windows, play-throughs and tests
/// all report fingers here; the game reads the state of the frame.</summary>
public sealed class Device
{
    private readonly List<Touch> touches = [];
    private readonly Queue<Touch> reported = new();
    private bool isBackReported;

    /// <summary>Every finger that is on the screen in this frame or has just left it, in the order in which they came.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Where the mouse or the last finger is, in pixels from the lower left corner.</summary>
    public Vector2 Pointer { get; set; }

    /// <summary>Whether the back key was let go in this frame.</summary>
    public bool IsBackReleased { get; private set; }

    /// <summary>The pull that the device feels, in g: x to its right, y to its upper end. Held upright it is (0, -1, 0).</summary>
    public Vector3 Acceleration { get; set; } = -Vector3.UnitY;

    /// <summary>Whether the sound of the whole device is off.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The language of the system, such as "fr" or "zh-TW".</summary>
    public string Language { get; set; } = "en";

    /// <summary>Shakes the device for so many seconds.</summary>
    public Action<float> Vibrate { get; set; } = _ => { };

    /// <summary>Shows a page in the browser.</summary>
    public Action<string> OpenLink { get; set; } = _ => { };

    /// <summary>Ends the game.</summary>
    public Action Quit { get; set; } = () => { };

    /// <summary>The state of the frame is known, and nobody has taken a step yet.</summary>
    public event Action? Read;

    public void Press(int finger, Vector2 pixel) => Report(finger, TouchPhase.Began, pixel);

    public void Move(int finger, Vector2 pixel) => Report(finger, TouchPhase.Moved, pixel);

    public void Release(int finger, Vector2 pixel) => Report(finger, TouchPhase.Ended, pixel);

    public void ReleaseBack() => isBackReported = true;

    /// <summary>Takes over what was reported since the last frame. A finger does one thing a frame: who taps faster than that is
    /// seen to press in one frame and to let go in the next.</summary>
    internal void BeginFrame()
    {
        (IsBackReleased, isBackReported) = (isBackReported, false);
        touches.RemoveAll(touch => touch.Phase is TouchPhase.Ended or TouchPhase.Canceled);
        for (int i = 0; i < touches.Count; i++)
        {
            touches[i] = touches[i] with { Phase = TouchPhase.Stationary };
        }

        while (reported.TryPeek(out Touch next) && Take(next))
        {
            reported.Dequeue();
        }

        Read?.Invoke();
    }

    private void Report(int finger, TouchPhase phase, Vector2 pixel)
    {
        Pointer = pixel;
        reported.Enqueue(new Touch(finger, phase, pixel));
    }

    /// <summary>Whether there is room for it in this frame.</summary>
    private bool Take(Touch next)
    {
        int index = touches.FindIndex(touch => touch.Id == next.Id);
        bool isDown = index >= 0 && touches[index].Phase is not (TouchPhase.Ended or TouchPhase.Canceled);
        if (next.Phase == TouchPhase.Began ? index >= 0 : isDown && touches[index].Phase == TouchPhase.Began)
        {
            return false;
        }

        if (next.Phase == TouchPhase.Began)
        {
            touches.Add(next);
        }
        else if (isDown)
        {
            touches[index] = next;
        }

        return true;
    }
}
