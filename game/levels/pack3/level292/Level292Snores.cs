namespace Tamsel;

/// <summary>Sends up a copy of each puff in turn, until one cloud is large enough for a dream.</summary>
public sealed class Level292Snores : SceneComponent
{
    public Level292Controller controller = null!;
    public List<Level292Puff> puffs = [];
    public float secondsBetween;

    protected override void StartStep() => StartRoutine(CoSnore());

    private IEnumerator CoSnore()
    {
        for (int i = 0; !controller.HasDream; i++)
        {
            puffs[i % puffs.Count].Object.Clone().Active = true;
            yield return secondsBetween;
        }
    }
}
