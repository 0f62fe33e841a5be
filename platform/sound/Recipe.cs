namespace Platform.Sounds;

/// <summary>A named sound: layers that sound together, and rows of notes for other instruments.
/// Whatever has layers can also be played, note by note, as an instrument.</summary>
internal sealed class Recipe
{
    public List<Layer> Layers { get; } = [];

    /// <summary>Instruments and the notes they add to the effect.</summary>
    public List<(string Instrument, Step[] Notes)> Rows { get; } = [];

    public float Tempo { get; private set; } = 120;

    public float Gain { get; private set; } = 1;

    public float Room { get; private set; } = 0.08f;

    /// <summary>Seconds after which an endless sound repeats without a seam; 0 for a sound that ends.</summary>
    public float Loop { get; private set; }

    public void Read(string line)
    {
        string first = line.Split(' ')[0];
        string rest = line[first.Length..];
        switch (first)
        {
            case "tempo": Tempo = Words.ToTempo(rest); break;
            case "gain": Gain = new Words(rest).TakeGain(); break;
            case "room": Room = Words.ToNumber(rest); break;
            case "loop":
                Loop = Words.ToNumber(rest);
                if (Loop < 0.2f)
                {
                    throw new FormatException("a loop lasts .2 s or more");
                }

                break;
            default:
                if (Layer.IsSource(first))
                {
                    Layers.Add(new Layer(line));
                }
                else
                {
                    Rows.Add((first, RowReader.Read(rest, 0)[0]));
                }

                break;
        }
    }
}
