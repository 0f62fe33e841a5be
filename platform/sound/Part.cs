namespace Platform.Sounds;

/// <summary>One player of the orchestra: an instrument, its place on the stage, and how much of it the room and the echo get.</summary>
internal sealed class Part(string name, Recipe instrument)
{
    public Part(string name, Recipe instrument, Words settings)
        : this(name, instrument)
    {
        while (settings.AreLeft)
        {
            string setting = settings.Take();
            switch (setting)
            {
                case "gain": Gain = settings.TakeGain(); break;
                case "pan": Pan = settings.TakeNumber(); break;
                case "room": Room = settings.TakeNumber(); break;
                case "echo": Echo = settings.TakeNumber(); break;
                case "from": Lowest = Pitch.Parse(settings.Take()); break;
                default: throw new FormatException($"unknown setting \"{setting}\"");
            }
        }
    }

    public string Name { get; } = name;
    public Recipe Instrument { get; } = instrument;
    public float Gain { get; } = 1;
    public float Room { get; init; } = 0.15f;
    public float Echo { get; }

    /// <summary>From -1 (left) to 1 (right).</summary>
    public float Pan { get; }

    /// <summary>The note from which chord notes are counted upwards.</summary>
    public int Lowest { get; } = 48;
}
