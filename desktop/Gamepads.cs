/*
 * Turns SDL's gamepad and sensor events into the stick, acceleration and rotation of the device,
 * and its vibration into motor commands. Pads are opened as they appear, but a button or a firm
 * push on an axis decides which one is held. Handle takes events as they come, while Step polls
 * the held pad's stick before each frame.
 */
using System.Numerics;
using Platform.Input;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The gamepad in the player's hands, with its stick, sensors and motors. Pads that lie about do not count until one of their
/// buttons or sticks is used.</summary>
internal sealed unsafe class Gamepads
{
    private const float Gravity = 9.80665f;
    /// <summary>
    /// A share of full deflection: a raw 4915 of 32767 still counts as zero, 4916 passes unscaled.
    /// </summary>
    private const float LooseStick = 0.15f;

    private readonly Device device;
    private SDL_JoystickID held;

    public Gamepads(Device device)
    {
        this.device = device;
        // The pad is looked up at each call, so the motors follow a change of pad; 0.5 seconds
        // become 500 milliseconds.
        device.Vibrate = seconds => SDL_RumbleGamepad(Held, 0xC000, 0xC000, (uint)(seconds * 1000));
        using SDLArray<SDL_SensorID>? sensors = SDL_GetSensors();
        for (int i = 0; i < sensors?.Count; i++)
        {
            SDL_OpenSensor(sensors[i]);
        }
    }

    private SDL_Gamepad* Held => SDL_GetGamepadFromID(held);

    public void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                SDL_OpenGamepad(happened.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                SDL_CloseGamepad(SDL_GetGamepadFromID(happened.gdevice.which));
                // The last reading would otherwise stay, so gravity goes back to straight down and
                // the turning stops.
                if (happened.gdevice.which == held)
                {
                    (device.Acceleration, device.RotationRate) = (-Vector3.UnitY, Vector3.Zero);
                }

                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN:
                Take(happened.gbutton.which);
                break;
            // The cast comes first because Math.Abs of the short -32768 would throw.
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION when Math.Abs((int)happened.gaxis.value) > short.MaxValue / 2:
                Take(happened.gaxis.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_SENSOR_UPDATE when happened.gsensor.which == held:
                Feel((SDL_SensorType)happened.gsensor.sensor, new Vector3(happened.gsensor.data));
                break;
            case SDL_EventType.SDL_EVENT_SENSOR_UPDATE:
                Feel(SDL_GetSensorTypeForID(happened.sensor.which), new Vector3(happened.sensor.data));
                break;
        }
    }

    /// <summary>
    /// This replaces the last value, so Controls adds the arrow keys afterwards. SDL counts down as
    /// positive, the device up.
    /// </summary>
    public void Step() => device.Stick = new Vector2(
        Push(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX), -Push(SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY));

    private void Take(SDL_JoystickID gamepad)
    {
        if (gamepad != held)
        {
            held = gamepad;
            SDL_SetGamepadSensorEnabled(Held, SDL_SensorType.SDL_SENSOR_ACCEL, true);
            SDL_SetGamepadSensorEnabled(Held, SDL_SensorType.SDL_SENSOR_GYRO, true);
        }
    }

    private void Feel(SDL_SensorType sensor, Vector3 reading)
    {
        switch (sensor)
        {
            case SDL_SensorType.SDL_SENSOR_ACCEL:
                // A pad lying still reports 9.80665 upwards, which becomes (0, -1, 0).
                device.Acceleration = -reading / Gravity;
                break;
            case SDL_SensorType.SDL_SENSOR_GYRO:
                device.RotationRate = reading;
                break;
        }
    }

    /// <summary>A stick that nobody touches never stands quite still.</summary>
    private float Push(SDL_GamepadAxis axis) =>
        SDL_GetGamepadAxis(Held, axis) / (float)short.MaxValue is var push && MathF.Abs(push) > LooseStick ? push : 0;
}
