namespace Platform.Sounds;

/// <summary>One period of a wave, given by the strengths of its overtones. It is kept once for every octave,
/// with ever fewer overtones, so that high notes stay clean.</summary>
internal sealed class Wavetable
{
    private const int IndexBits = 11;
    private const int FractionBits = 32 - IndexBits;
    private const int Size = 1 << IndexBits;
    private const int Richest = 128;
    private const float Highest = 18000;

    private readonly float[][] octaves = new float[8][];

    public Wavetable(float[] overtones)
    {
        float power = 0;
        foreach (float strength in overtones)
        {
            power += strength * strength;
        }

        float gain = 0.7f / MathF.Sqrt(power);
        for (int octave = 0; octave < octaves.Length; octave++)
        {
            int count = Richest >> octave;
            octaves[octave] = octave > 0 && overtones.Length <= count
                ? octaves[octave - 1]
                : Draw(overtones.AsSpan(0, Math.Min(overtones.Length, count)), gain);
        }
    }

    public static Wavetable Sine { get; } = new([1]);

    private static Wavetable Triangle { get; } = FromRule(n => n % 4 == 1 ? 1f / (n * n) : n % 4 == 3 ? -1f / (n * n) : 0);

    private static Wavetable Saw { get; } = FromRule(n => 1f / n);

    private static Wavetable Square { get; } = FromRule(n => n % 2 / (float)n);

    private static Wavetable Pulse { get; } = FromRule(n => MathF.Sin(MathF.PI * n / 6) / n);

    /// <summary>Makes a wave by its name ("saw") or from a list of overtone strengths ("1,.5,.2").</summary>
    public static Wavetable Parse(string text) => text switch
    {
        "sine" => Sine,
        "triangle" => Triangle,
        "saw" => Saw,
        "square" => Square,
        "pulse" => Pulse,
        _ => new Wavetable(Array.ConvertAll(text.Split(',', StringSplitOptions.RemoveEmptyEntries), Words.ToNumber)),
    };

    /// <summary>The table that holds no overtone too high to be heard.</summary>
    public float[] For(float frequency)
    {
        int octave = 0;
        while (octave < octaves.Length - 1 && frequency * (Richest >> octave) > Highest)
        {
            octave++;
        }

        return octaves[octave];
    }

    /// <summary>Reads a table at a phase that counts a whole period as 2 to the power of 32.</summary>
    public static float Read(float[] table, uint phase)
    {
        int index = (int)(phase >> FractionBits);
        float fraction = (phase & ((1u << FractionBits) - 1)) * (1f / (1u << FractionBits));
        return table[index] + ((table[index + 1] - table[index]) * fraction);
    }

    private static Wavetable FromRule(Func<int, float> strength) =>
        new([.. Enumerable.Range(1, Richest).Select(strength)]);

    private static float[] Draw(ReadOnlySpan<float> overtones, float gain)
    {
        var table = new float[Size + 1];
        for (int n = 1; n <= overtones.Length; n++)
        {
            for (int i = 0; i < Size; i++)
            {
                table[i] += gain * overtones[n - 1] * MathF.Sin(MathF.Tau * (n * i % Size) / Size);
            }
        }

        table[Size] = table[0];
        return table;
    }
}
