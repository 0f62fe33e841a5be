namespace Tamsel;

/// <summary>Lightning that comes at the same moments each time.</summary>
public sealed class LightningSkyRandomSeed : LightningSky
{
    public int seed;

    private RandomEx random = null!;

    protected override float RandomTime(Vector2 range) => random.Range(range.X, range.Y);

    protected override void StartStep()
    {
        random = new RandomEx(seed);
        base.StartStep();
    }
}
