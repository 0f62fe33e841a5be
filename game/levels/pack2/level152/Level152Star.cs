namespace Tamsel;

/// <summary>Grows clearer with each clock that points at its little star, and is found when all do.</summary>
public sealed class Level152Star : Star
{
    private static readonly float[] Opacity = [0, 0.4f, 0.6f, 1];

    public List<Level152TowerClock> clocks = [];
    public SpriteRenderer sr = null!;

    private bool isStarFound;

    protected override void StartStep()
    {
        base.StartStep();
        sr["_MixOpacity"] = Opacity[0];
    }

    protected override void FrameStep()
    {
        if (isStarFound)
        {
            return;
        }

        int count = 0;
        foreach (Level152TowerClock clock in clocks)
        {
            count += clock.IsStarTime ? 1 : 0;
        }

        sr["_MixOpacity"] = Opacity[count];
        isStarFound = count == clocks.Count;
        if (isStarFound)
        {
            StartAction(0, null);
        }
    }
}
