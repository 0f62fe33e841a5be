namespace Quorvik.Engine;

/// <summary>Chance with a seed: what is drawn from the same seed in the same order comes out the same, whatever else is drawn.</summary>
public sealed class RandomEx(int seed)
{
    private Chance chance = new(seed);

    public void SetSeed(int seed) => chance = new Chance(seed);

    /// <summary>A whole number below <paramref name="max"/>.</summary>
    public int Range(int min, int max) => chance.Range(min, max);

    /// <summary>A number between the two, both included.</summary>
    public float Range(float min, float max) => chance.Range(min, max);

    public void Shuffle<T>(IList<T> list) => Util.Shuffle(list, Range);
}
