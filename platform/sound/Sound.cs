namespace Platform.Sounds;

/// <summary>An effect, which is rendered once and kept, or a music track, which is played from its score as it goes.</summary>
public sealed class Sound
{
    private readonly Lazy<Score> score;
    private readonly Lazy<int> count;
    private volatile Lazy<float[]> samples;

    /// <param name="name">How scenes and scripts call it.</param>
    /// <param name="read">Reads its score when it is first needed.</param>
    /// <param name="recipe">What an effect is made of; music has none.</param>
    internal Sound(string name, Func<Score> read, Recipe? recipe = null)
    {
        (Name, Recipe) = (name, recipe);
        score = new Lazy<Score>(read);
        samples = new Lazy<float[]>(Render);
        count = new Lazy<int>(() => samples.IsValueCreated ? Samples.Length : EffectRenderer.Play(Score, recipe!).Length);
    }

    public string Name { get; }

    /// <summary>The seconds that one round of it takes. Of an effect that is not ready yet, the answer takes some milliseconds.</summary>
    public float Length => IsMusic ? (float)Score.End : (float)count.Value / 2 / Mixer.SampleRate;

    internal bool IsMusic => Recipe is null;

    internal bool IsReady => score.IsValueCreated && samples.IsValueCreated;

    internal Recipe? Recipe { get; }

    internal Score Score => score.Value;

    /// <summary>All of an effect, left and right in turn.</summary>
    internal float[] Samples => samples.Value;

    public override string ToString() => Name;

    /// <summary>Makes it ready to sound at once. Call it from a thread that may wait.</summary>
    public void Prepare() => _ = (Score, Samples);

    /// <summary>Frees its samples. They are made anew if it is heard again.</summary>
    internal void Forget() => samples = new Lazy<float[]>(Render);

    private float[] Render() => Recipe is null ? [] : EffectRenderer.Render(Score, Recipe);
}
