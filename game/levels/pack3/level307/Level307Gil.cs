/*
 * Swaps the standing picture for the flying one when first dragged, and on release against the
 * hanging brick makes it fall.
 */
namespace Tamsel;

/// <summary>Gil, who is heavy enough to knock the loose brick down.</summary>
public sealed class Level307Gil : Level307Unit
{
    public SceneObject idle = null!;
    public SceneObject flying = null!;
    public Level307BrokenBrick brokenBrick = null!;

    /// <summary>
    /// Set once and never cleared, so the picture and the wing sound come at the first drag only.
    /// </summary>
    private bool isFlying;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        if (!isFlying)
        {
            (idle.Active, flying.Active, isFlying) = (false, true, true);
            level.PlaySEInList("Wing");
        }
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (brokenBrick.IsBumpedBy(this))
        {
            brokenBrick.Fall();
        }
    }
}
