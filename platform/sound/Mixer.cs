namespace Platform.Sounds;

/// <summary>All that can be heard. The world starts sounds; whoever has a sound card reads the samples, on a thread of his own.
/// Neither waits for the other, and without a card everything goes on.</summary>
public sealed class Mixer() : SampleStream(2 * Pairs)
{
    /// <summary>Pairs of left and right samples in a second.</summary>
    public const int SampleRate = 44100;

    private const int Pairs = 256;
    private const float Loudest = 0.95f;
    private const float Recovery = 0.02f;

    private readonly Playback?[] playing = new Playback?[32];
    private readonly Playback?[] heard = new Playback?[32];
    private float[] now = new float[2 * Pairs];
    private float[] next = new float[2 * Pairs];
    private float limit = 1;
    private float gain = 1;

    /// <summary>How loud the player likes music, from 0 to 1. Every <see cref="AudioSource"/> obeys at once.</summary>
    public float MusicVolume { get; set; } = 1;

    /// <summary>The same for all other sounds.</summary>
    public float EffectVolume { get; set; } = 1;

    /// <summary>Silences everything, such as while the window is hidden. Then all goes on where it was.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Lets everything play on unheard.</summary>
    public bool IsSilenced { get; set; }

    internal float VolumeOf(Sound? sound) => sound is { IsMusic: true } ? MusicVolume : EffectVolume;

    /// <summary>Starts a sound. An effect that two things ask for at the same moment is heard once: twice, it would only be too loud.</summary>
    internal Playback Play(Sound sound, bool loops, float volume)
    {
        Playback playback = new(sound, loops, volume);
        if (loops || !Array.Exists(playing, other => other is { HasBegun: false, IsStopped: false } && other.Sound == sound))
        {
            playing[FindPlace()] = playback;
        }

        return playback;
    }

    /// <summary>Works a stretch ahead: where many sounds meet, the gain sinks in time and rises again slowly.</summary>
    private protected override void Make(Span<float> samples)
    {
        AddAll();
        float peak = Loudest;
        foreach (float sample in next)
        {
            peak = MathF.Max(peak, MathF.Abs(sample));
        }

        float nextLimit = Loudest / peak;
        float target = IsSilenced ? 0 : MathF.Min(gain + Recovery, MathF.Min(limit, nextLimit));
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = now[i] * (gain + ((target - gain) * i / samples.Length));
        }

        (gain, limit) = (target, nextLimit);
        (now, next) = (next, now);
    }

    private void AddAll()
    {
        Array.Clear(next);
        for (int i = 0; i < playing.Length; i++)
        {
            Playback? current = playing[i];
            if (heard[i] is { } last && last != current)
            {
                last.IsStopped = true;
                last.AddTo(next, IsPaused);
            }

            heard[i] = current;
            current?.AddTo(next, IsPaused);
        }
    }

    /// <summary>When all places are taken, a sound that would have ended anyway gives way.</summary>
    private int FindPlace()
    {
        int free = Array.FindIndex(playing, playback => playback is null or { IsOver: true });
        return free >= 0 ? free : Math.Max(0, Array.FindIndex(playing, playback => playback!.IsStopped || !playback.Loops));
    }
}
