/*
 * Turns a score into stereo samples, one stretch of Mix.Size frames whenever the inherited Read
 * runs out. Make starts the notes that are due, lets the voices play into the mix, applies room
 * and echo, and limits the result before the clock moves on. All notes share a fixed pool of
 * voices, and nextNote relies on the score being sorted by start.
 */
namespace Platform.Sounds;

/// <summary>The orchestra: it plays a score, once or for ever.</summary>
internal sealed class Player : SampleStream
{
    private const float Headroom = 0.22f; // leaves room for a whole orchestra
    private const float Knee = 0.5f;

    private readonly Score score;
    private readonly bool loops;
    private readonly int loopNote;
    private readonly Voice[] voices = [.. Enumerable.Range(0, 96).Select(_ => new Voice())];
    private readonly Mix mix = new();
    private readonly Room room;
    private readonly Echo echo;
    private double time;
    private int nextNote;
    private uint strokes;

    public Player(Score score, bool loops)
        : base(2 * Mix.Size)
    {
        (this.score, this.loops) = (score, loops);
        // Index of the first note of the loop. The tolerance keeps in a note that rounding puts
        // just before the loop's start.
        loopNote = score.Notes.Count(note => note.Start < score.LoopStart - 0.0001);
        room = new Room(score.RoomSeconds);
        echo = new Echo(score.EchoSeconds);
    }

    /// <summary>Whether the last note has faded; only the room may still ring.</summary>
    public bool IsOver => nextNote == score.Notes.Length && Array.TrueForAll(voices, voice => voice.IsFree);

    private protected override void Make(Span<float> samples)
    {
        mix.Clear();
        while (nextNote < score.Notes.Length && score.Notes[nextNote].Start <= time)
        {
            Start(score.Notes[nextNote++]);
        }

        foreach (Voice voice in voices)
        {
            voice.Play(mix);
        }

        room.Apply(mix);
        echo.Apply(mix);
        for (int i = 0; i < Mix.Size; i++)
        {
            samples[2 * i] = Limit(mix.Left[i] * score.Gain);
            samples[(2 * i) + 1] = Limit(mix.Right[i] * score.Gain);
        }

        time += Mix.Seconds;
        if (loops && time >= score.End)
        {
            // Subtracting the loop's length, rather than setting the time to its start, keeps the
            // overshoot: with a loop from 4 to 16 s, 16.01 becomes 4.01. The voices are not reset,
            // so the last notes ring on over the beginning.
            time -= score.End - score.LoopStart;
            nextNote = loopNote;
        }
    }

    private void Start(Note note)
    {
        foreach (Layer layer in note.Part.Instrument.Layers)
        {
            (int count, float gap, float scatter) = layer.Times;
            for (int i = 0; i < count; i++)
            {
                float delay = layer.Delay + (gap * (i + (scatter * NextRandom())));
                float detune = 1 + (scatter * 0.25f * NextRandom());
                float gain = Headroom * note.Part.Instrument.Gain * (1 + ((scatter + 0.08f) * 0.7f * NextRandom()));
                FindVoice().Start(layer, note, delay, detune, gain, strokes);
            }
        }
    }

    /// <summary>A number from -1 to 1. It makes no two strokes quite alike, yet every performance the same.</summary>
    private float NextRandom()
    {
        // The counter moves with each draw, so one more draw anywhere alters all that follow.
        strokes++;
        uint mixed = (strokes ^ (strokes >> 3)) * 2654435761;
        return ((mixed >> 8) / (float)(1 << 23)) - 1;
    }

    private Voice FindVoice()
    {
        Voice softest = voices[0];
        foreach (Voice voice in voices)
        {
            if (voice.IsFree)
            {
                return voice;
            }

            // With no voice free, the softest one is taken over for the new stroke.
            softest = voice.Level < softest.Level ? voice : softest;
        }

        return softest;
    }

    /// <summary>Bends whatever is louder than the knee, so that it stays below 1.</summary>
    private static float Limit(float sample)
    {
        float over = MathF.Abs(sample) - Knee;
        // The curve leaves the knee with slope 1, so there is no corner. A sample of 1 is 0.5
        // over: 0.5 + 0.5 * tanh(1) gives about 0.88.
        return over <= 0 ? sample : MathF.CopySign(Knee + ((1 - Knee) * MathF.Tanh(over / (1 - Knee))), sample);
    }
}
