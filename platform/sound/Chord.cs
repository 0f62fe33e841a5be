namespace Platform.Sounds;

/// <summary>A chord symbol ("C", "F#m7", "Gsus4", "D7/F#") and the notes it offers to the accompaniment.</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
    };

    private readonly int root;
    private readonly int bass;
    private readonly int[] kind;

    public Chord(string symbol)
    {
        string[] halves = symbol.Split('/');
        int nameLength = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        root = Pitch.Parse(halves[0][..nameLength]);
        bass = halves.Length > 1 ? Pitch.Parse(halves[1]) : root;
        kind = Kinds.GetValueOrDefault(halves[0][nameLength..]) ?? throw new FormatException($"unknown chord \"{symbol}\"");
    }

    /// <summary>Finds the note that a sign stands for, from the part's lowest note upwards: "R" is the bass, "V" the fifth,
    /// "1", "2", "3" ... the chord's notes in turn. Every "^" raises it by an octave.</summary>
    public int Find(string sign, int lowest)
    {
        int raise = 12 * sign.Count(letter => letter == '^');
        return raise + sign[0] switch
        {
            'R' => Above(lowest, bass),
            'V' => Above(lowest, root + kind[2]),
            _ => Note(sign[0] - '0', lowest),
        };
    }

    private static int Above(int lowest, int pitch) => lowest + ((((pitch - lowest) % 12) + 12) % 12);

    private int Note(int number, int lowest)
    {
        int[] octave = [.. kind.Select(interval => Above(lowest, root + interval)).Order()];
        return octave[(number - 1) % octave.Length] + (12 * ((number - 1) / octave.Length));
    }
}
