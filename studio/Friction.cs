/*
 * Compares the notes of a score pair by pair and yields one line of text for each clash, which
 * Record prints under the loudness of a piece.
 */
using Platform.Sounds;

namespace Studio;

/// <summary>Lists notes that rub against each other: a semitone apart, in whatever octave, for longer than a short passing note.</summary>
internal static class Friction
{
    private const double Passing = 0.5;

    public static IEnumerable<string> Find(Score score)
    {
        Note[] notes = [.. score.Notes.Where(note => note.Part.Instrument.Layers.Exists(IsTuned))];
        for (int i = 0; i < notes.Length; i++)
        {
            // Relies on the notes being in order of their start: the first one that begins once
            // note i has ended stops the search.
            for (int j = i + 1; j < notes.Length && notes[j].Start < notes[i].Start + notes[i].Length; j++)
            {
                double together = Math.Min(notes[i].Start + notes[i].Length, notes[j].Start + notes[j].Length) - notes[j].Start;
                // C4 against B4 gives 11, and C4 against C#5 gives 13, which becomes 1: both count
                // as a semitone.
                int distance = Math.Abs(ToSemitone(notes[i]) - ToSemitone(notes[j])) % 12;
                if (distance is 1 or 11 && together > Passing)
                {
                    yield return $"{notes[j].Start:0.0} s: {Describe(notes[i])} against {Describe(notes[j])}";
                }
            }
        }
    }

    /// <summary>
    /// The pattern binds before the &amp;&amp;, so waves and plucks alike need a pitch that is a
    /// factor.
    /// </summary>
    private static bool IsTuned(Layer layer) => layer.Source is Source.Wave or Source.Pluck && layer.Pitch.IsFactor;

    private static int ToSemitone(Note note) => (int)MathF.Round(69 + (12 * MathF.Log2(note.Pitch / 440)));

    private static string Describe(Note note)
    {
        string[] names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "G#", "A", "Bb", "B"];
        int semitone = ToSemitone(note);
        // 440 Hz is semitone 69: 69 % 12 picks A and 69 / 12 - 1 gives 4, hence A4.
        return $"{note.Part.Name} {names[semitone % 12]}{(semitone / 12) - 1}";
    }
}
