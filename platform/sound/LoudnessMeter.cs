namespace Platform.Sounds;

/// <summary>Measures how loud samples seem, in decibels below full scale. Low tones count less and high tones more, as for the ear.</summary>
internal static class LoudnessMeter
{
    private const int Window = 2 * Mixer.SampleRate / 10;

    /// <summary>The level of the loudest tenth of a second: what counts for an effect.</summary>
    public static float MeasureLoudest(float[] samples) => ToDecibels(Listen(samples).Max());

    /// <summary>The level of all but the quiet moments: what counts for music.</summary>
    public static float MeasureAverage(float[] samples)
    {
        double[] powers = Listen(samples);
        double quiet = powers.Average() / 10;
        return ToDecibels(powers.Where(power => power >= quiet).Average());
    }

    private static float ToDecibels(double power) => (float)(10 * Math.Log10(power + 1e-12));

    /// <summary>Returns the power of windows that overlap by three quarters.</summary>
    private static double[] Listen(float[] samples)
    {
        const int hop = Window / 4;
        var hops = new double[(samples.Length / hop) + 4];
        for (int channel = 0; channel < 2; channel++)
        {
            float[] ear = [.. samples.Where((_, i) => i % 2 == channel)];
            default(Filter).Apply(ear, FilterKind.High, [38], 0.5f);
            float[] high = [.. ear];
            default(Filter).Apply(high, FilterKind.High, [1500], 0.7f);
            for (int i = 0; i < ear.Length; i++)
            {
                float sample = ear[i] + (0.6f * high[i]);
                hops[2 * i / hop] += sample * sample;
            }
        }

        return [.. Enumerable.Range(0, hops.Length - 3).Select(i => hops.AsSpan(i, 4).ToArray().Sum() * 2 / Window)];
    }
}
