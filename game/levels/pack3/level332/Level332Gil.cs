/*
 * Adds the spider's counterblow to Gil's drag: dropped on it, he is moved to a set point and
 * thrown back to the position that Init stored.
 */
namespace Tamsel;

/// <summary>Gil, who lights the torches. The spider throws him home.</summary>
public sealed class Level332Gil : Gil
{
    public Level332Controller controller = null!;
    public Transform knockBackStartPos = null!;
    public SceneObject sweat = null!;
    public HitEffect hitEffectTemplate = null!;

    private Vector3 startPos;

    public override void Init(Level level)
    {
        base.Init(level);
        // Taken before any drag, as the throw needs it as its goal.
        startPos = Transform.Position;
    }

    public override void EndDrag()
    {
        bool isAtSpider = !level.IsPausing && IsIntersects(controller.spiderBoss.col); // the base may send him home
        base.EndDrag();
        if (isAtSpider)
        {
            KnockBack();
        }
    }

    public void KnockBack()
    {
        // Comes first, because the hit effect is shown at his new position.
        Transform.Position = knockBackStartPos.Position;
        hitEffectTemplate.Object.Clone().Get<HitEffect>()!.Show(Transform.Position, 0.2f, 0.2f, 50);
        StartRoutine(controller.spiderBoss.CoThrowBack(this, anim, startPos, sweat));
    }
}
