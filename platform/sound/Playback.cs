namespace Platform.Sounds;

/// <summary>One sound on its way to the speakers. The world sets how it should sound; the mixer, on another thread, follows.
/// Nothing is made for it before the mixer asks, so starting it costs the frame nothing.</summary>
internal sealed class Playback(Sound sound, bool loops, float volume)
{
    /// <summary>From sample to sample the loudness changes by no more than this, so that nothing clicks.</summary>
    private const float Slope = 1f / 256;

    private Player? player;
    private volatile float[]? samples; // set last: then the rest is ready too
    private bool isWanted;
    private bool isHeard;
    private int position;
    private float loudness;

    public Sound Sound { get; } = sound;

    public bool Loops { get; } = loops || sound.IsMusic;

    public float Volume { get; set; } = volume;

    public bool IsPaused { get; set; }

    public bool IsStopped { get; set; }

    /// <summary>Whether the mixer has asked for its samples.</summary>
    public bool HasBegun => isWanted;

    /// <summary>Whether nothing more will come.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Adds its next samples. Until it is ready it waits with its beginning.</summary>
    public void AddTo(Span<float> mix, bool isAllPaused)
    {
        bool isStill = isAllPaused || IsPaused || IsStopped;
        if (isStill && loudness == 0)
        {
            IsOver = IsStopped;
        }
        else if (GetReady())
        {
            Span<float> next = stackalloc float[mix.Length];
            Fill(next);
            float target = isStill ? 0 : Volume;
            for (int i = 0; i < mix.Length; i += 2)
            {
                loudness += Math.Clamp(target - loudness, -Slope, Slope);
                mix[i] += loudness * next[i];
                mix[i + 1] += loudness * next[i + 1];
            }
        }
    }

    private bool GetReady()
    {
        if (!isWanted)
        {
            isWanted = true;
            if (Sound.IsReady)
            {
                Prepare();
            }
            else
            {
                Task.Run(Prepare);
            }
        }

        if (samples is not null && !isHeard)
        {
            isHeard = true;
            loudness = Sound.Recipe is { Loop: > 0 } ? 0 : Volume; // the others begin in silence
        }

        return isHeard;
    }

    private void Prepare()
    {
        player = Sound.IsMusic ? new Player(Sound.Score, loops: true) : null;
        samples = Sound.Samples;
    }

    private void Fill(Span<float> output)
    {
        if (player is not null)
        {
            player.Read(output);
            return;
        }

        while (!output.IsEmpty && !IsOver)
        {
            int count = Math.Min(output.Length, samples!.Length - position);
            samples.AsSpan(position, count).CopyTo(output);
            output = output[count..];
            position = (position + count) % samples.Length;
            IsOver = position == 0 && !Loops;
        }
    }
}
