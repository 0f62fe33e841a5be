/*
 * Makes the sound of one layer for one note, block by block. Start sets everything up for a note,
 * and each Play then adds one block to the mix until the layer says that it is over. The layer
 * field is also the mark of use: while it is null the voice is free and Play does nothing. Filter,
 * clock and level carry over from block to block, so Start has to reset them.
 */
namespace Platform.Sounds;

/// <summary>Sounds one layer for one note. Voices are used again and again, so that playing makes no garbage.</summary>
internal sealed class Voice
{
    private readonly float[] samples = new float[Mix.Size];
    private readonly Oscillator oscillator = new();

    private Layer? layer;
    private Note? note;
    private Filter filter;
    private float wait;
    private float time;
    private float length;
    private float detune;
    private float gain;
    private float level;
    private float left;
    private float right;

    public bool IsFree => layer is null;

    /// <summary>The loudness it has now; a voice that has not begun yet counts as loud.</summary>
    public float Level => time == 0 ? 1 : level;

    public void Start(Layer layer, Note note, float delay, float detune, float gain, uint seed)
    {
        this.layer = layer;
        this.note = note;
        this.detune = detune;
        this.gain = gain * note.Loudness * note.Part.Gain * layer.Gain;
        wait = delay;
        length = layer.Length > 0 ? layer.Length : note.Length;
        time = level = 0;
        filter = default;
        // Turns a pan from -1 to 1 into an angle from 0 to a quarter circle. The middle gives
        // about 0.707 on both sides, so the squares of left and right add up to 1 at any pan.
        float angle = (Math.Clamp(note.Part.Pan + layer.Pan, -1, 1) + 1) * MathF.PI / 4;
        (right, left) = MathF.SinCos(angle);
        oscillator.Start(layer, layer.Pitch.At(0, note.Pitch) * detune, seed);
    }

    public void Play(Mix mix)
    {
        if (layer is null || note is null)
        {
            return;
        }

        // A delay is counted in whole blocks: one of 2.5 blocks skips three calls.
        if (wait > 0)
        {
            wait -= Mix.Seconds;
            return;
        }

        float progress = time / layer.TravelFor(length);
        // Slides by equal ratios: from 220 to 440, half the length gives about 311. After the
        // length the end pitch stays.
        float pitch = note.EndPitch == note.Pitch
            ? note.Pitch
            : note.Pitch * MathF.Pow(note.EndPitch / note.Pitch, MathF.Min(time / length, 1));
        oscillator.Fill(samples, layer, layer.Pitch.At(progress, pitch) * detune * layer.VibratoAt(time), time);
        if (layer.Bands.Length > 0)
        {
            Span<float> frequencies = stackalloc float[layer.Bands.Length];
            for (int i = 0; i < frequencies.Length; i++)
            {
                frequencies[i] = layer.Bands[i].At(progress, pitch);
            }

            filter.Apply(samples, layer.Filter, frequencies, layer.Sharpness);
        }

        // The clock moves on first, so the envelope is that of the block's end, and GlideTo leads
        // there from the last level.
        time += Mix.Seconds;
        float envelope = layer.EnvelopeAt(time, length);
        GlideTo(gain * envelope * layer.TremoloAt(time));
        Mix.Add(samples, mix.Left, left);
        Mix.Add(samples, mix.Right, right);
        Mix.Add(samples, mix.Room, note.Part.Room);
        Mix.Add(samples, mix.Echo, note.Part.Echo);
        if (layer.IsOver(time, envelope))
        {
            layer = null;
        }
    }

    /// <summary>Brings the samples from the last loudness to the new one, so that nothing clicks.</summary>
    private void GlideTo(float target)
    {
        float now = level;
        float change = (target - level) / samples.Length;
        foreach (ref float sample in samples.AsSpan())
        {
            now += change;
            sample *= now;
        }

        level = target;
    }
}
