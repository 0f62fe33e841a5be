using System.Globalization;

namespace Platform.Sounds;

/// <summary>Note names ("F#4", "Bb3") as semitones; C4 is 60, A4 sounds at 440 Hz.</summary>
internal static class Pitch
{
    private const string Names = "C D EF G A B";

    public static float ToFrequency(int semitone) => 440 * MathF.Pow(2, (semitone - 69) / 12f);

    public static int Parse(string text)
    {
        int octave = 4;
        return TryParse(text, ref octave, out int semitone) ? semitone : throw new FormatException($"\"{text}\" is not a note");
    }

    /// <summary>Reads a note name. One without a number lies in the given octave, which otherwise becomes the note's own.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, ref int octave, out int semitone)
    {
        semitone = text.IsEmpty || text[0] == ' ' ? -1 : Names.IndexOf(text[0]);
        if (semitone < 0)
        {
            return false;
        }

        ReadOnlySpan<char> number = text[1..].TrimStart("#b");
        foreach (char sign in text[1..^number.Length])
        {
            semitone += sign == '#' ? 1 : -1;
        }

        if (!number.IsEmpty && !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out octave))
        {
            return false;
        }

        semitone += 12 * (octave + 1);
        return true;
    }
}
