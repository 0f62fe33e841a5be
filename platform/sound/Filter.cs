/*
 * Runs one filter per lane of a vector, all fed the same samples, and sums their outputs in place.
 * Coefficients are worked out once per call, while the two state vectors carry over, so each
 * channel needs its own Filter, kept between stretches.
 */
using System.Numerics;

namespace Platform.Sounds;

/// <summary>What a filter lets through.</summary>
internal enum FilterKind
{
    Low,
    Band,
    High,
}

/// <summary>Up to four filters side by side, each softer than the one before. They stay stable while their frequencies move.</summary>
internal struct Filter
{
    private Vector4 first;
    private Vector4 second;

    public void Apply(Span<float> samples, FilterKind kind, ReadOnlySpan<float> frequencies, float sharpness)
    {
        (Vector4 g, Vector4 share) = (default, default);
        for (int i = 0; i < frequencies.Length; i++)
        {
            // The clamp stays below half the sample rate, where the tangent would run to infinity.
            // Lanes without a frequency keep a share of 0 and add nothing.
            g[i] = MathF.Tan(MathF.PI * Math.Clamp(frequencies[i], 20, 18000) / Mixer.SampleRate);
            share[i] = 1f / (i + 1);
        }

        float k = 1 / sharpness;
        // Solves the feedback within the same sample instead of one sample late, which keeps
        // moving frequencies stable.
        Vector4 a = Vector4.One / (Vector4.One + (g * (g + new Vector4(k))));
        (float ofInput, Vector4 ofBand, Vector4 ofLow) = kind switch
        {
            FilterKind.Low => (0f, default, share),
            FilterKind.Band => (0f, share * k, default),
            _ => (1f, share * -k, -share),
        };
        Vector4 ag = a * g;
        (Vector4 x, Vector4 y) = (first, second);
        foreach (ref float sample in samples)
        {
            Vector4 band = (a * x) - (ag * y) + (ag * sample);
            Vector4 rise = g * band;
            Vector4 low = y + rise;
            x = band + band - x;
            y = low + rise;
            sample = (ofInput * sample) + Vector4.Dot((ofBand * band) + (ofLow * low), Vector4.One);
        }

        (first, second) = (x, y);
    }
}
