/*
 * Answers a release against the hanging brick with a weak hit and a moment of sweat, while the
 * brick stays where it is.
 */
namespace Tamsel;

/// <summary>Kai, who reaches the loose brick but is too light for it.</summary>
public sealed class Level307Kai : Level307Unit
{
    public Level307BrokenBrick brokenBrick = null!;
    public HitEffect hitEffectTemplate = null!;
    public SceneObject sweat = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.PlaySEInList("Bird");
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (brokenBrick.IsBumpedBy(this))
        {
            hitEffectTemplate.Object.Clone(Object.Parent).Get<HitEffect>()!.Show(Transform.Position - new Vector3(0, 0.5f, 0), 0, 0.5f, 1);
            level.PlaySEInList("HitWeak");
            level.Announce("TooLight");
            // Ends an earlier sweat first: after a second bump at 0.6 seconds, the old routine
            // would hide the new sweat 0.4 seconds later.
            StopAllRoutines();
            StartRoutine(CoShowSweat(1));
        }
    }

    private IEnumerator CoShowSweat(float time)
    {
        sweat.Active = true;
        yield return time;
        sweat.Active = false;
    }
}
