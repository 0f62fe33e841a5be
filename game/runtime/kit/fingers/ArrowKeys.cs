namespace Tamsel;

/// <summary>The arrow keys, or a stick, as single steps. A key that is held down counts once.</summary>
public sealed class ArrowKeys
{
    private Cell held;

    /// <summary>The step that is asked for now. Whoever does not ask while the input is locked is told afterwards of a key that is still held.</summary>
    public Cell? Read()
    {
        Vector2 stick = World.Current.Device.Stick;
        Cell before = held;
        held = new Cell((int)MathF.Round(stick.X), (int)MathF.Round(stick.Y));
        return held != before && (held.X == 0) != (held.Y == 0) ? held : null;
    }
}
