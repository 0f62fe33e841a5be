/*
 * Produces the raw samples of one layer, block by block. Start resets the phases, seeds the noise
 * and, for a plucked layer, sets up the string; it must run before Fill, which picks the source
 * and overwrites the buffer. Phases and random state live on between calls, so consecutive blocks
 * join up.
 */
namespace Platform.Sounds;

/// <summary>Makes the raw sound of a layer: a wave, noise, crackling or a plucked string.</summary>
internal sealed class Oscillator
{
    /// <summary>
    /// The range of a uint stands for one turn of the wave, so phases wrap round by overflow alone.
    /// </summary>
    private const float FullCircle = 4294967296f;

    private PluckedString? plucked;
    private uint phase;
    private uint modulatorPhase;
    private uint random;

    public void Start(Layer layer, float frequency, uint seed)
    {
        phase = modulatorPhase = 0;
        // The lowest bit is forced on because the shifts in NextRandom would keep a state of 0 at
        // 0 for ever.
        random = (seed * 2654435761) | 1;
        if (layer.Source == Source.Pluck)
        {
            plucked ??= new PluckedString(); // it is large, and few voices ever need one
            plucked.Pluck(frequency);
        }
    }

    public void Fill(Span<float> samples, Layer layer, float frequency, float time)
    {
        switch (layer.Source)
        {
            case Source.Pluck:
                plucked!.Fill(samples);
                break;
            case Source.Noise:
                foreach (ref float sample in samples)
                {
                    sample = NextRandom();
                }

                break;
            case Source.Crackle:
                // NextRandom lies above this for a share of frequency / SampleRate of the samples,
                // so the frequency is the average number of crackles per second.
                float calm = 1 - (2 * frequency / Mixer.SampleRate);
                foreach (ref float sample in samples)
                {
                    sample = NextRandom() > calm ? 6 * NextRandom() : 0;
                }

                break;
            default:
                FillWave(samples, layer, frequency, time);
                break;
        }
    }

    private void FillWave(Span<float> samples, Layer layer, float frequency, float time)
    {
        uint now = phase;
        uint step = (uint)(frequency / Mixer.SampleRate * FullCircle);
        phase += step * (uint)samples.Length;
        float[] table = layer.Wave.For(frequency);
        (float ratio, float index, float decay) = layer.Modulation;
        if (index == 0)
        {
            foreach (ref float sample in samples)
            {
                sample = Wavetable.Read(table, now);
                now += step;
            }

            return;
        }

        float[] sine = Wavetable.Sine.For(frequency);
        uint modulatorStep = (uint)(frequency * ratio / Mixer.SampleRate * FullCircle);
        // The index is in radians and becomes a share of the circle. The fade is worked out once
        // per call.
        float depth = index * FullCircle / MathF.Tau * (decay > 0 ? MathF.Exp(-time * Layer.FadeRate / decay) : 1);
        foreach (ref float sample in samples)
        {
            // Going through long lets a negative shift wrap to just below a full turn; a negative
            // float has no defined uint value.
            sample = Wavetable.Read(table, now + (uint)(long)(depth * Wavetable.Read(sine, modulatorPhase)));
            now += step;
            modulatorPhase += modulatorStep;
        }
    }

    private float NextRandom()
    {
        random ^= random << 13;
        random ^= random >> 17;
        random ^= random << 5;
        return (random * (2 / FullCircle)) - 1;
    }
}
