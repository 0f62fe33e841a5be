namespace Platform.Physics;

/// <summary>Room for the lists that questions to the world are answered with. It is used again in each frame, so that scripts may ask
/// as often as they like.</summary>
internal sealed class Answers<T>
{
    private T[] room = new T[64];
    private int start;
    private int end;

    /// <summary>What has been added since <see cref="Begin"/>. It stays as it is until the next frame.</summary>
    public Span<T> All => room.AsSpan(start, end - start);

    public void BeginFrame() => end = 0;

    public void Begin() => start = end;

    public void Add(T item)
    {
        if (end == room.Length)
        {
            T[] larger = new T[2 * room.Length];
            All.CopyTo(larger);
            (room, start, end) = (larger, 0, end - start);
        }

        room[end++] = item;
    }
}
