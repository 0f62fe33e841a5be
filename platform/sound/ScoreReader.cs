/*
 * Turns a written score, or the recipe of an effect, into timed notes. For a file, ReadLine first
 * gathers settings, parts and sections; only then does WriteSection write out the sections of the
 * form, part by part, with WriteStep making the notes. Places are counted in whole notes until
 * ToSeconds applies tempo and swing, so the last value of each holds for the whole piece. Nothing
 * is cleared between reads, so a reader serves for one score.
 */
namespace Platform.Sounds;

/// <summary>Reads a written score: settings, parts, sections of rows, and the order in which the sections are played.</summary>
internal sealed class ScoreReader(Func<string, Recipe> findInstrument)
{
    private const double Strum = 0.008; // no hand strikes all notes of a chord at once

    private readonly Dictionary<string, Part> parts = [];
    /// <summary>
    /// The bars a part falls back on wherever a section gives it none.
    /// </summary>
    private readonly Dictionary<Part, List<Step[]>> habits = [];
    private readonly Dictionary<string, Section> sections = [];
    /// <summary>
    /// For each part, the index in notes where its latest step begins; a tie starts from there.
    /// </summary>
    private readonly Dictionary<Part, int> lastNotes = [];
    private readonly List<Note> notes = [];

    private Section? section;
    private string[] form = [];
    private double meter = 1;
    private float tempo = 120;
    private float swing = 0.5f;
    private float gain = 1;
    private float hall = 0.9f;

    public Score Read(string path)
    {
        Words.ForEachLine(path, ReadLine);
        double place = 0;
        double loop = 0;
        foreach (string word in form)
        {
            if (word == "|:")
            {
                loop = ToSeconds(place);
                continue;
            }

            Section next = sections.GetValueOrDefault(word) ?? throw new FormatException($"{Path.GetFileName(path)}: there is no section [{word}]");
            WriteSection(next, place);
            place += next.BarCount * meter;
        }

        // Parts were written one after another, so the notes are out of order until Score sorts
        // them.
        return new Score(notes)
        {
            LoopStart = loop,
            End = ToSeconds(place),
            Gain = gain,
            RoomSeconds = hall,
            EchoSeconds = 45 / tempo, // a dotted eighth
        };
    }

    /// <summary>Reads an effect: its own layers sound at once, its rows have neither bars nor chords.</summary>
    public Score Read(Recipe effect)
    {
        tempo = effect.Tempo;
        float pitch = Pitch.ToFrequency(60);
        // The effect serves as its own instrument, struck once at time 0.
        notes.Add(new Note(new Part("", effect) { Room = effect.Room }, 0, 0.1f, pitch, pitch, 1));
        foreach ((string instrument, Step[] steps) in effect.Rows)
        {
            var part = new Part(instrument, findInstrument(instrument)) { Room = effect.Room };
            foreach (Step step in steps)
            {
                WriteStep(step, part, 0, null);
            }
        }

        return new Score(notes);
    }

    private void ReadLine(string line)
    {
        var words = new Words(line);
        string first = words.Take();
        switch (first)
        {
            case "title": break;
            case "tempo": tempo = Words.ToTempo(words.Take()); break;
            case "swing": swing = words.TakeNumber(); break;
            case "gain": gain = words.TakeGain(); break;
            case "hall": hall = words.TakeNumber(); break;
            case "meter": meter = ReadMeter(words.Take()); break;
            case "form": form = words.TakeRest(); break;
            case ['[', ..]: sections.Add(line.Trim('[', ']'), section = new Section()); break;
            case "chords" when section is not null: section.AddChords(line[first.Length..]); break;
            default: ReadPart(first, words, line[first.Length..]); break;
        }
    }

    /// <summary>Reads the introduction of a part or one of its rows. What it plays before the first section is its habit.</summary>
    private void ReadPart(string name, Words words, string row)
    {
        if (!parts.TryGetValue(name, out Part? part))
        {
            // An unknown name must introduce a part, as in "name = instrument"; Part reads its
            // settings from the words that are left.
            if (words.Take() != "=")
            {
                throw new FormatException($"there is no part \"{name}\"");
            }

            parts.Add(name, new Part(name, findInstrument(words.Take()), words));
        }
        else if (section is null)
        {
            // The row is checked against the meter read so far. A second habit for the same part
            // makes Add throw.
            habits.Add(part, RowReader.Read(row, meter));
        }
        else
        {
            section.AddRow(part, RowReader.Read(row, meter));
        }
    }

    private void WriteSection(Section next, double place)
    {
        foreach (Part part in parts.Values)
        {
            // Without a habit the part gets one empty bar, which means silence and keeps the
            // remainder below from dividing by 0.
            List<Step[]> habit = habits.GetValueOrDefault(part) ?? [[]];
            for (int bar = 0; bar < next.BarCount; bar++)
            {
                // The habit starts afresh in each section: two bars of it fill five as 1, 2, 1, 2,
                // 1.
                foreach (Step step in next.BarOf(part, bar) ?? habit[bar % habit.Count])
                {
                    WriteStep(step, part, place + (bar * meter), next.ChordAt(bar, step.Start / meter));
                }
            }
        }
    }

    private void WriteStep(Step step, Part part, double barStart, Chord? chord)
    {
        double start = ToSeconds(barStart + step.Start);
        double end = ToSeconds(barStart + step.Start + step.Length);
        if (step.Tones.Length == 0)
        {
            // Stretches every tone of the part's latest step to the new end. The check of the part
            // is needed because notes of other parts may follow when the tie opens a later
            // section. With no earlier note the loop does not run.
            for (int i = lastNotes.GetValueOrDefault(part, notes.Count); i < notes.Count && notes[i].Part == part; i++)
            {
                notes[i] = notes[i] with { Length = (float)(end - notes[i].Start) };
            }

            return;
        }

        lastNotes[part] = notes.Count;
        bool isOnBeat = step.Start * 4 % 1 < 0.01;
        float loudness = step.Loudness * (isOnBeat ? 1 : 0.85f);
        foreach (string tone in step.Tones)
        {
            float[] slide = Array.ConvertAll(tone.Split('>'), name => Pitch.ToFrequency(FindPitch(name, part, chord)));
            notes.Add(new Note(part, start, (float)(end - start), slide[0], slide[^1], loudness));
            // The next tone starts 8 ms later, yet all end together, as each length is measured
            // from its own start.
            start += Strum;
        }
    }

    /// <summary>
    /// Signs such as R, V or 5 fall outside A to G and are found in the chord, from the part's
    /// lowest note; without a chord Parse refuses them.
    /// </summary>
    private static int FindPitch(string tone, Part part, Chord? chord) =>
        chord is null || tone[0] is >= 'A' and <= 'G' ? Pitch.Parse(tone) : chord.Find(tone, part.Lowest);

    /// <summary>Turns a place in whole notes into seconds; swing makes the first half of each quarter longer.</summary>
    private double ToSeconds(double place)
    {
        double quarters = place * 4;
        // The small addition keeps a place such as 2.99999 quarters on beat 3.
        double beat = Math.Floor(quarters + 0.0001);
        double inside = quarters - beat;
        // A swing of 0.5 changes nothing. With 0.6 at tempo 120, place 0.125 is half a quarter,
        // moves to 0.6 of it and sounds at 0.3 s instead of 0.25.
        inside = inside < 0.5 ? inside * 2 * swing : swing + ((inside - 0.5) * 2 * (1 - swing));
        return (beat + inside) * 60 / tempo;
    }

    private static double ReadMeter(string text)
    {
        float[] numbers = Array.ConvertAll(text.Split('/'), Words.ToNumber);
        // In whole notes, like the lengths of steps: 6/8 gives 0.75.
        return numbers[0] / numbers[^1];
    }
}
