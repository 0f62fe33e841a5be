namespace Quorvik.Module;

/// <summary>Shakes the device in the player's hands. Whether he wants that, the caller asks first.</summary>
public static class Vibration
{
    private const float Pulse = 0.05f;

    /// <summary>How it shakes.</summary>
    public enum Mode
    {
        Normal,
        Pop,
        Peek,
        Nope,
        None,
    }

    public static void Play(Mode mode)
    {
        switch (mode)
        {
            case Mode.Pop: VibratePop(); break;
            case Mode.Peek: VibratePeek(); break;
            case Mode.Nope: VibrateNope(); break;
            case Mode.None: break;
            default: Vibrate(); break;
        }
    }

    public static void Vibrate() => World.Current.Device.Vibrate(0.4f);

    public static void VibratePop() => World.Current.Device.Vibrate(Pulse);

    public static void VibratePeek() => VibratePop();

    /// <summary>Two pulses. The gap between them is too short for the motor of a gamepad.</summary>
    public static void VibrateNope() => World.Current.Device.Vibrate((2 * Pulse) + 0.01f);
}
