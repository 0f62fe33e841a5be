/*
 * Turns a score into finished samples, left and right in turn. Play lets a Player run until it has
 * died away, or for a set loop whose ends join. Render then measures that result and scales it all
 * by one gain.
 */
namespace Platform.Sounds;

/// <summary>Plays an effect to its end, brings it to the common loudness and cuts off the silence.</summary>
internal static class EffectRenderer
{
    private const float Loudness = -17;
    private const float Highest = 0.6f;
    private const float Inaudible = 0.01f;
    private const int Chunk = Mixer.SampleRate / 5;
    private const int Longest = 80;
    private const int Tail = 5;
    private const int FadeLength = 2 * 1000;
    private const int SeamLength = 2 * 8000;

    public static float[] Render(Score score, Recipe recipe)
    {
        float[] samples = Play(score, recipe);
        float gain = MathF.Pow(10, (Loudness - LoudnessMeter.MeasureLoudest(samples)) / 20) * recipe.Gain;
        // The cap comes after the recipe's own gain, so no sample passes 0.6. Silence has a peak
        // of 0, which makes the cap infinite and leaves the gain alone.
        gain = MathF.Min(gain, Highest / PeakOf(samples));
        return Array.ConvertAll(samples, sample => sample * gain);
    }

    /// <summary>As long as it will be, but not yet as loud.</summary>
    public static float[] Play(Score score, Recipe recipe)
    {
        var player = new Player(score, loops: false);
        return recipe.Loop > 0 ? PlayLoop(player, recipe.Loop) : PlayToEnd(player);
    }

    private static float PeakOf(float[] samples) => MathF.Max(samples.Max(), -samples.Min());

    private static float[] PlayToEnd(Player player)
    {
        var samples = new float[2 * Tail * Chunk];
        int length = 0;
        // A chunk holds a tenth of a second, so reading stops half a second after the player is
        // over, or at 8 seconds.
        for (int silent = 0; silent < Tail && length < Longest * Chunk; silent = player.IsOver ? silent + 1 : 0)
        {
            Array.Resize(ref samples, length < samples.Length ? samples.Length : 2 * length);
            player.Read(samples.AsSpan(length, Chunk));
            length += Chunk;
        }

        float threshold = Inaudible * PeakOf(samples);
        // Setting the lowest bit ends on a right sample and keeps pairs whole: 10 becomes 11.
        // Silence gives -1, which leaves only the fade.
        int end = Array.FindLastIndex(samples, sample => MathF.Abs(sample) > threshold) | 1;
        Array.Resize(ref samples, Math.Min(end + 1 + FadeLength, Longest * Chunk));
        for (int i = 1; i <= FadeLength; i++)
        {
            samples[^i] *= (float)i / FadeLength;
        }

        return samples;
    }

    /// <summary>Plays a little more than the loop and blends the surplus into its beginning.</summary>
    private static float[] PlayLoop(Player player, float seconds)
    {
        var samples = new float[2 * (int)(seconds * Mixer.SampleRate)];
        var surplus = new float[SeamLength];
        // This lead-in is overwritten below, so the loop starts with the sound already under way.
        player.Read(surplus);
        player.Read(samples);
        player.Read(surplus);
        for (int i = 0; i < SeamLength; i++)
        {
            float share = (float)i / SeamLength;
            // At i = 0 only the surplus is heard, which directly follows the last sample, so the
            // end runs on into the beginning. The roots keep the summed power level. The loop must
            // hold at least 8000 pairs.
            samples[i] = (samples[i] * MathF.Sqrt(share)) + (surplus[i] * MathF.Sqrt(1 - share));
        }

        return samples;
    }
}
