namespace Tamsel;

/// <summary>The arrow keys, or a stick, as single steps. A key that is held down counts once. Whoever has them asks in every frame, or they tilt
/// the device.</summary>
public sealed class ArrowKeys
{
    private Cell held;

    /// <summary>The step that is asked for now. A key that goes down while the input is locked counts afterwards, if it is still held.</summary>
    public Cell? Read()
    {
        Vector2 stick = World.Current.Device.Hand.TakeStick();
        Cell pressed = new((int)MathF.Round(stick.X), (int)MathF.Round(stick.Y));
        if (GameController.Instance.level.disableInput)
        {
            held = pressed == held ? held : default;
            return null;
        }

        Cell before = held;
        held = pressed;
        return held != before && (held.X == 0) != (held.Y == 0) ? held : null;
    }
}
