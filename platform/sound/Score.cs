namespace Platform.Sounds;

/// <summary>A piece that is ready to be played: every note in order of time, and where it starts again.</summary>
internal sealed class Score
{
    public Score(IEnumerable<Note> notes) => Notes = [.. notes.OrderBy(note => note.Start)];

    /// <summary>Where it begins again after its end, in seconds.</summary>
    public double LoopStart { get; init; }

    /// <summary>Where the last bar ends, in seconds.</summary>
    public double End { get; init; }

    public Note[] Notes { get; }
    public float Gain { get; init; } = 1;
    public float RoomSeconds { get; init; } = 0.9f;
    public float EchoSeconds { get; init; } = 0.3f;
}
