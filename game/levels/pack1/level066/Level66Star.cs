/*
 * In a frame where the finger is on its own collider, it hides one mask, and once the list is
 * empty it starts the action of starBody.
 */
namespace Tamsel;

/// <summary>The covers over the star. Each touch takes the nearest one away.</summary>
public sealed class Level66Star : Star
{
    public List<SpriteMask> masks = [];
    public Star starBody = null!;

    protected override void FrameStep()
    {
        if (masks.Count == 0 || !level.IsTouchObject(col!))
        {
            return;
        }

        // Z is zeroed so that the touch's own depth has no say in which mask is nearest.
        Vector3 finger = level.TouchPosition() with { Z = 0 };
        SpriteMask nearest = masks.MinBy(mask => Vector3.Distance(mask.Transform.Position, finger))!;
        nearest.Object.Active = false;
        masks.Remove(nearest);
        PlaySound("Tuck");
        if (masks.Count == 0)
        {
            starBody.StartAction(0, null);
        }
    }
}
