namespace Tamsel;

/// <summary>One step of a memory game: the lamps that light together, and for how many seconds.</summary>
public sealed class MemoryGameNode
{
    public List<int> ids = [];
    public float time;
}
