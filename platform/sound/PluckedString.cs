/*
 * Simulates a string with a ring buffer: Pluck sets the loop's length and fills it with the
 * plucked shape, and Fill plays it while writing a softened copy back. Pluck must come first, as
 * the length is 0 until then.
 */
namespace Platform.Sounds;

/// <summary>A plucked string: one period of a wave runs round in a loop and loses its edges a little each time.</summary>
internal sealed class PluckedString
{
    private const float Softening = 0.3f;
    private const float PluckingPoint = 0.22f;

    private readonly float[] period = new float[2048];
    private int length;
    private int position;
    private float tuning;
    private float lastIn;
    private float lastSoft;
    private float lastOut;

    public void Pluck(float frequency)
    {
        float whole = Math.Clamp(Mixer.SampleRate / frequency, 8, period.Length);
        length = (int)(whole - Softening - 0.1f);
        // The softening delays by about 0.3 samples, and the all-pass filter supplies the
        // remaining fraction. For a period of 100 samples: length 99, rest 0.7, tuning about 0.18.
        float rest = whole - Softening - length;
        tuning = (1 - rest) / (1 + rest);
        position = 0;
        lastIn = lastSoft = lastOut = 0;
        int pushed = (int)(length * PluckingPoint);
        for (int i = 0; i < length; i++)
        {
            // The two levels sum to about 0 over the period; an offset would pass both filters
            // unweakened and not die away.
            period[i] = i < pushed ? 1 - ((float)pushed / length) : -(float)pushed / length;
        }
    }

    public void Fill(Span<float> samples)
    {
        (float inBefore, float softBefore, float outBefore) = (lastIn, lastSoft, lastOut);
        foreach (ref float sample in samples)
        {
            float now = period[position];
            float soft = now + (Softening * (inBefore - now));
            outBefore = (tuning * (soft - outBefore)) + softBefore;
            (inBefore, softBefore) = (now, soft);
            period[position] = outBefore;
            position = position + 1 < length ? position + 1 : 0;
            sample = 1.5f * now;
        }

        (lastIn, lastSoft, lastOut) = (inBefore, softBefore, outBefore);
    }
}
