/*
 * Renders each chosen sound to samples, prints its length, peak and loudness, and saves it. Music
 * is played by a Player past its end, while other sounds bring their samples along. Two forms of
 * Describe judge the loudness, by recipe or by score, and the one for scores adds the clashes that
 * Friction finds.
 */
using Platform.Resources;
using Platform.Sounds;

namespace Studio;

/// <summary>Writes sounds as WAV files and tells what there is to know about them. Those that were asked for are drawn too.</summary>
internal static class Record
{
    /// <summary>Music goes on for so many seconds after its end, so that the seam can be heard.</summary>
    private const int Seam = 10;

    public static void Write(Content content, Arguments arguments, Mistakes mistakes)
    {
        string folder = Directory.CreateDirectory(arguments.Names[0]).FullName;
        string[] books = [.. content.Names(".sounds")];
        IEnumerable<string> names = arguments.Names.Count > 1 ? arguments.Names.Skip(1) : books.Concat(content.Names(".score"));
        // The name of a book stands for all sounds in it; any other name is taken as a sound
        // itself.
        foreach (string name in names.SelectMany(name => books.Contains(name) ? content.SoundsIn(name).Select(sound => sound.Name) : [name]))
        {
            if (content.Sound(name) is { } sound)
            {
                float[] samples = sound.IsMusic ? PlayMusic(sound) : sound.Samples;
                // The samples hold left and right in turn, so a second takes twice the sample
                // rate.
                Console.WriteLine($"{sound}: {samples.Length / 2f / Mixer.SampleRate:0.00} s, peak {samples.Max(MathF.Abs):0.00}, "
                    + (sound.IsMusic ? Describe(sound.Score, samples) : Describe(sound.Recipe!, samples)));
                // A slash in the name would otherwise be read as a folder.
                string path = Path.Combine(folder, sound.Name.Replace('/', '-'));
                WavFile.Write(path + ".wav", samples);
                if (arguments.Names.Count > 1)
                {
                    Spectrum.Draw(path + ".png", samples);
                }
            }
            else
            {
                mistakes.Add($"there is no sound {name}" + content.ProposeSound(name));
            }
        }
    }

    private static float[] PlayMusic(Sound sound)
    {
        // Doubled after rounding down, so that the length stays even and no left sample lacks its
        // right one.
        var samples = new float[2 * (int)((sound.Score.End + Seam) * Mixer.SampleRate)];
        new Player(sound.Score, loops: true).Read(samples);
        return samples;
    }

    private static string Describe(Recipe recipe, float[] samples)
    {
        float loudness = LoudnessMeter.MeasureLoudest(samples);
        // The hint is given only at a gain of exactly 1; a recipe with another gain may be softer
        // without a remark.
        bool isSoft = recipe.Gain == 1 && loudness < -18;
        return $"loudest {loudness:0.0} dB{(isSoft ? " (too soft: the knock is too sharp)" : "")}";
    }

    private static string Describe(Score score, float[] samples)
    {
        float loudness = LoudnessMeter.MeasureAverage(samples);
        // Between -23.5 and -19 dB nothing is advised. Outside, the advice leads to -20: a piece
        // at -25 gets +5.0, one at -17 gets -3.0.
        string advice = loudness is < -23.5f or > -19 ? $" (set its gain by {-20 - loudness:+0.0;-0.0})" : "";
        return $"average {loudness:0.0} dB{advice}, loop {score.LoopStart:0.0} to {score.End:0.0} s"
            + string.Concat(Friction.Find(score).Select(rub => $"\n    {rub}"));
    }
}
