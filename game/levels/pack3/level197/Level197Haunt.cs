namespace Tamsel;

/// <summary>A place that is never long without a wisp, so that a wasted one is no dead end.</summary>
public sealed class Level197Haunt : SceneComponent
{
    public Wisp wispTemplate = null!;

    /// <summary>Seconds until the next wisp comes.</summary>
    public float delay = 1.5f;

    /// <summary>No wisp appears while he is in <see cref="room"/>.</summary>
    public MineUnit hero = null!;
    public BoxCollider room = null!;

    protected override void StartStep() => StartRoutine(CoHaunt());

    private IEnumerator CoHaunt()
    {
        while (true)
        {
            SceneObject wisp = wispTemplate.Object.Clone(Object);
            wisp.Active = true;
            while (wisp != null)
            {
                yield return null;
            }

            yield return delay;
            while (room.Bounds.Overlaps(hero.col.Bounds))
            {
                yield return null;
            }
        }
    }
}
