using System.Numerics;
using System.Runtime.InteropServices;

namespace Platform.Sounds;

/// <summary>A short stretch of sound in the making: what goes straight to both ears, and what goes to the room and the echo.</summary>
internal sealed class Mix
{
    /// <summary>Samples in a stretch. Pitch, loudness and filters move once per stretch.</summary>
    public const int Size = 64;

    public const float Seconds = (float)Size / Mixer.SampleRate;

    public float[] Left { get; } = new float[Size];

    public float[] Right { get; } = new float[Size];

    public float[] Room { get; } = new float[Size];

    public float[] Echo { get; } = new float[Size];

    /// <summary>Adds samples to one of the four, several at a time.</summary>
    public static void Add(float[] samples, float[] sum, float gain)
    {
        Span<Vector<float>> from = MemoryMarshal.Cast<float, Vector<float>>(samples.AsSpan());
        Span<Vector<float>> to = MemoryMarshal.Cast<float, Vector<float>>(sum.AsSpan());
        for (int i = 0; i < to.Length; i++)
        {
            to[i] += from[i] * gain;
        }
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
        Array.Clear(Room);
        Array.Clear(Echo);
    }
}
