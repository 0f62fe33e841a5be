/*
 * Adds reverberation to the mix, sample by sample. Apply reads the oldest value of each delay
 * line, weakens and dulls it, then writes it back mixed with the other lines and the new input.
 * Delays, positions and echoes carry the ringing from one call to the next.
 */
namespace Platform.Sounds;

/// <summary>The wooden theatre around the orchestra: eight delays that feed one another and grow duller with every turn.</summary>
internal sealed class Room
{
    private const float Brightness = 0.55f;

    private static readonly int[] Lengths = [887, 1049, 1193, 1327, 1493, 1637, 1801, 1999];

    private readonly float[][] delays = Array.ConvertAll(Lengths, length => new float[length]);
    private readonly int[] positions = new int[Lengths.Length];
    private readonly float[] echoes = new float[Lengths.Length];
    private readonly float[] keep;
    private readonly float gain;

    /// <param name="seconds">How long the room rings on.</param>
    public Room(float seconds)
    {
        // In the given seconds, sound passes a line seconds * SampleRate / length times; these
        // factors then multiply to 0.001, which is 60 dB down.
        keep = Array.ConvertAll(Lengths, length => MathF.Pow(10, -3 * length / (seconds * Mixer.SampleRate)));
        gain = 0.5f / MathF.Sqrt(seconds);
    }

    public void Apply(Mix mix)
    {
        for (int i = 0; i < Mix.Size; i++)
        {
            float sum = 0;
            for (int line = 0; line < delays.Length; line++)
            {
                float now = delays[line][positions[line]] * keep[line];
                echoes[line] += Brightness * (now - echoes[line]);
                sum += echoes[line];
            }

            // Taking a quarter of the sum from each line spreads the sound without adding energy:
            // a lone echo of 1 becomes 0.75 in its own line and -0.25 in the other seven, and the
            // squares still sum to 1.
            float shared = (mix.Room[i] * gain) - (sum * 2 / delays.Length);
            for (int line = 0; line < delays.Length; line++)
            {
                delays[line][positions[line]] = echoes[line] + shared;
                positions[line] = positions[line] + 1 < Lengths[line] ? positions[line] + 1 : 0;
            }

            mix.Left[i] += echoes[0] - echoes[2] + echoes[4] - echoes[6];
            mix.Right[i] += echoes[1] - echoes[3] + echoes[5] - echoes[7];
        }
    }
}
