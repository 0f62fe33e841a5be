/*
 * Writes a 44-byte header and then the samples, whose total size the header must state beforehand.
 */
using Platform.Sounds;

namespace Studio;

/// <summary>Writes stereo samples as a WAV file of 16 bits.</summary>
internal static class WavFile
{
    public static void Write(string path, float[] samples)
    {
        using var writer = new BinaryWriter(File.Create(path));
        int size = samples.Length * 2;
        writer.Write("RIFF"u8);
        // Counts what follows this field: 36 more header bytes and the samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Mixer.SampleRate);
        writer.Write(Mixer.SampleRate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        foreach (float sample in samples)
        {
            // Clamped first, so that 1.5 becomes 32767 instead of overflowing.
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
        }
    }
}
