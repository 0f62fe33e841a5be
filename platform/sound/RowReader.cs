/*
 * Turns the text of a row into bars of steps, with places and lengths in whole notes. Read splits
 * the row at the bar lines, ReadBar takes the words, and ReadNote makes steps of them through Add,
 * which also moves the place on. Length, octave and loudness carry over from note to note and bar
 * to bar until the row changes them.
 */
using System.Globalization;

namespace Platform.Sounds;

/// <summary>Reads one written row of a part: "G5/8 A B D6/4 | B5/2 r".</summary>
internal sealed class RowReader
{
    private static readonly string[] Dynamics = ["pp", "p", "mp", "mf", "f", "ff"];

    private readonly List<Step> steps = [];
    private double length = 0.25;
    private double place;
    private int octave = 4;
    private float loudness = 0.7f;

    /// <summary>Reads the row's bars. Each must last as long as the meter says, unless that is 0.</summary>
    public static List<Step[]> Read(string row, double meter)
    {
        var reader = new RowReader();
        List<Step[]> bars = [];
        foreach (string bar in row.Trim().Trim('|').Split('|', StringSplitOptions.TrimEntries))
        {
            if (bar == "%")
            {
                // The same array is added again; length, octave and loudness stay as the last
                // written bar left them.
                bars.Add(bars.Count > 0 ? bars[^1] : throw new FormatException("nothing stands before \"%\""));
                continue;
            }

            bars.Add(reader.ReadBar(new Words(bar)));
            if (meter > 0 && Math.Abs(reader.place - meter) > 0.0001)
            {
                throw new FormatException($"bar {bars.Count} lasts {reader.place * 4:0.###} quarters, not {meter * 4:0.###}");
            }
        }

        return bars;
    }

    private Step[] ReadBar(Words words)
    {
        steps.Clear();
        place = 0;
        while (words.AreLeft)
        {
            string word = words.Take();
            int dynamic = Array.IndexOf(Dynamics, word);
            if (dynamic >= 0)
            {
                // From 0.3 for pp to 1 for ff.
                loudness = 0.3f + (0.14f * dynamic);
            }
            else
            {
                ReadNote(word.Split('/'));
            }
        }

        return [.. steps];
    }

    private void ReadNote(string[] halves)
    {
        if (halves.Length > 1)
        {
            string number = halves[1].TrimEnd('.');
            // A dot adds half: "8." gives 1.5 / 8 = 0.1875.
            length = (number == halves[1] ? 1 : 1.5) / Words.ToNumber(number);
        }

        string body = halves[0].TrimEnd('\'', '!');
        if (body == "-")
        {
            // A step without tones is kept, unlike a rest, and makes ScoreReader hold the part's
            // previous notes until its end.
            Add([], 0, length);
        }
        else if (body.All("xXo.r".Contains))
        {
            foreach (char sign in body)
            {
                // Each sign takes the full length: "x.x./16" fills a quarter, with strokes on its
                // first and third sixteenths.
                Add(["C4"], sign switch { 'X' => 1.3f, 'x' => 1, 'o' => 0.5f, _ => 0 }, length);
            }
        }
        else
        {
            string[] tones = Array.ConvertAll(body.Split('+'), tone => string.Join('>', tone.Split('>').Select(AddOctave)));
            // The mark ' halves only what sounds; Add still moves on by the full length.
            Add(tones, halves[0].Contains('!') ? 1.3f : 1, halves[0].Contains('\'') ? length / 2 : length);
        }
    }

    private void Add(string[] tones, float strength, double sounding)
    {
        if (strength > 0 || tones.Length == 0)
        {
            steps.Add(new Step(place, sounding, tones, loudness * strength));
        }

        place += length;
    }

    /// <summary>Gives a note name its octave; a sign for a chord note stays as it is.</summary>
    private string AddOctave(string tone)
    {
        // A written octave is remembered for the tones after it, so "G5 A" gives A5.
        if (Pitch.TryParse(tone, ref octave, out _))
        {
            return char.IsAsciiDigit(tone[^1]) ? tone : tone + octave.ToString(CultureInfo.InvariantCulture);
        }

        return tone is ['R' or 'V' or (>= '1' and <= '9'), ..] ? tone : throw new FormatException($"\"{tone}\" is not a note");
    }
}
