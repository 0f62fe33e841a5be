namespace Platform.Sounds;

/// <summary>A stretch of a score. It is written in systems: first the chords, below them the rows of the parts.</summary>
internal sealed class Section
{
    private readonly List<Chord[]> chords = [];
    private readonly Dictionary<(Part Part, int Bar), Step[]> bars = [];
    private int systemStart;

    public int BarCount => chords.Count;

    /// <summary>Begins a system with one or more chords a bar; they share the bar evenly.</summary>
    public void AddChords(string text)
    {
        systemStart = chords.Count;
        foreach (string bar in text.Trim().Trim('|').Split('|'))
        {
            string[] symbols = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            chords.Add(symbols.Length > 0 ? Array.ConvertAll(symbols, symbol => new Chord(symbol)) : throw new FormatException("a bar has no chord"));
        }
    }

    /// <summary>Adds a row to the system; a short one is repeated.</summary>
    public void AddRow(Part part, List<Step[]> row)
    {
        int count = chords.Count - systemStart;
        if (count == 0 || count % row.Count != 0)
        {
            throw new FormatException($"{row.Count} bars do not fit under {count} bars of chords");
        }

        for (int i = 0; i < count; i++)
        {
            bars[(part, systemStart + i)] = row[i % row.Count];
        }
    }

    public Step[]? BarOf(Part part, int bar) => bars.GetValueOrDefault((part, bar));

    /// <summary>The chord at a place in a bar, from 0 to 1.</summary>
    public Chord ChordAt(int bar, double place) => chords[bar][(int)((place + 0.0001) * chords[bar].Length)];
}
