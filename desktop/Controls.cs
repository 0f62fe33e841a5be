using System.Numerics;
using Platform.Input;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Reports what the player does to the device: with fingers, mouse, keys and gamepad.</summary>
internal sealed unsafe class Controls
{
    /// <summary>Touch screens number their fingers as they like; the mouse has the first numbers.</summary>
    private const int FirstFinger = 10;

    /// <summary>Some systems report a quick click twice, and worn buttons bounce. No finger is so fast, in nanoseconds.</summary>
    private const ulong Bounce = 20_000_000;

    private readonly Window window;
    private readonly Device device;
    private readonly Lean lean;
    private readonly Gamepads gamepads;

    /// <summary>Pressed since the last frame, perhaps let go again: on a slow machine a short tap ends before the next one.</summary>
    private readonly HashSet<SDL_Scancode> tapped = [];

    private SDL_MouseButtonEvent lastClick;
    private bool isSilent;

    /// <summary>The button was let go while the window was minimised. Nobody has told SDL, so it tells of the next click only the end.</summary>
    private bool isPressLost;

    /// <summary>Each finger, pen and mouse is to be told once, as what it is.</summary>
    public Controls(Window window, Device device, Lean lean)
    {
        (this.window, this.device, this.lean, gamepads) = (window, device, lean, new Gamepads(device));
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
    }

    public void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                device.Cancel();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                isPressLost = (SDL_GetMouseState(null, null) & ~SDL_GetGlobalMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP
                when happened.key.key is SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL:
                device.Mouse.KeepsFingers = (happened.key.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !happened.key.repeat:
                Press(happened.key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when happened.key.scancode is SDL_Scancode.SDL_SCANCODE_ESCAPE or SDL_Scancode.SDL_SCANCODE_AC_BACK:
                device.ReleaseBack();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                device.Mouse.Move(lean.Point(window.ToStage(happened.motion.x, happened.motion.y), isHeld: happened.motion.state != 0));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Click(happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Turn(happened.wheel);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(happened.tfinger);
                break;
            default:
                gamepads.Handle(happened);
                break;
        }
    }

    /// <summary>Before each frame: what is held.</summary>
    public void Step()
    {
        gamepads.Step();
        SDLBool* keys = SDL_GetKeyboardState(null);
        float Held(SDL_Scancode key) => keys[(int)key] || tapped.Contains(key) ? 1 : 0;
        device.Stick += new Vector2(
            Held(SDL_Scancode.SDL_SCANCODE_RIGHT) - Held(SDL_Scancode.SDL_SCANCODE_LEFT),
            Held(SDL_Scancode.SDL_SCANCODE_UP) - Held(SDL_Scancode.SDL_SCANCODE_DOWN));
        tapped.Clear();
        device.Hand.Steer(device.Stick, device.ShowsDialog);
        device.Hand.IsShaking = keys[(int)SDL_Scancode.SDL_SCANCODE_SPACE];
        if (device.IsSilenced != isSilent)
        {
            isSilent = device.IsSilenced;
            window.SetTitle(isSilent);
        }
    }

    /// <summary>Letters are where the player's keyboard has them.</summary>
    private void Press(SDL_KeyboardEvent key)
    {
        tapped.Add(key.scancode);
        switch (key.key)
        {
            case SDL_Keycode.SDLK_SPACE:
                device.Hand.Shake(1);
                break;
            case SDL_Keycode.SDLK_M:
                device.IsMuted = !device.IsSilenced;
                break;
            case SDL_Keycode.SDLK_F11:
            case SDL_Keycode.SDLK_RETURN when (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0:
                window.ToggleFull();
                break;
        }
    }

    private void Click(SDL_MouseButtonEvent click)
    {
        if (click.down && click.button == lastClick.button && click.timestamp - lastClick.timestamp < Bounce)
        {
            return;
        }

        lastClick = click;
        Vector2 pixel = lean.Point(window.ToStage(click.x, click.y), isHeld: !click.down);
        if (click.down && !IsOnStage(pixel))
        {
            return;
        }

        switch (click.Button)
        {
            case SDLButton.SDL_BUTTON_LEFT when click.down:
                device.Mouse.Press(pixel);
                break;
            case SDLButton.SDL_BUTTON_LEFT when isPressLost:
                isPressLost = false;
                device.Mouse.Press(pixel);
                device.Mouse.Release(pixel);
                break;
            case SDLButton.SDL_BUTTON_LEFT:
                device.Mouse.Release(pixel);
                break;
            case SDLButton.SDL_BUTTON_RIGHT when click.down:
                device.Mouse.PressRight(pixel);
                break;
            case SDLButton.SDL_BUTTON_RIGHT:
                device.Mouse.ReleaseRight();
                break;
        }
    }

    /// <summary>With Shift, some systems turn the wheel sideways.</summary>
    private void Turn(SDL_MouseWheelEvent wheel)
    {
        device.Pointer = lean.PixelAt(window.ToStage(wheel.mouse_x, wheel.mouse_y)); // the picture may have moved under it
        if (IsOnStage(device.Pointer))
        {
            device.Mouse.TurnWheel(wheel.y != 0 ? wheel.y : -wheel.x, isTwist: (SDL_GetModState() & SDL_Keymod.SDL_KMOD_SHIFT) != 0);
        }
    }

    /// <summary>No finger comes down on the house: it would touch what waits in the wings.</summary>
    private bool IsOnStage(Vector2 pixel) => pixel == Vector2.Clamp(pixel, Vector2.Zero, device.ScreenSize);

    /// <summary>Touch pads have fingers too, but those are on no picture.</summary>
    private void Touch(SDL_TouchFingerEvent touch)
    {
        if (SDL_GetTouchDeviceType(touch.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
        {
            return;
        }

        int finger = FirstFinger + (int)((ulong)touch.fingerID % 1_000_000);
        Vector2 pixel = lean.PixelAt(window.ToStage(new Vector2(touch.x * window.Size.Width, touch.y * window.Size.Height)));
        switch (touch.type)
        {
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnStage(pixel):
                device.Press(finger, pixel);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                device.Move(finger, pixel);
                break;
            default:
                device.Release(finger, pixel);
                break;
        }
    }
}
