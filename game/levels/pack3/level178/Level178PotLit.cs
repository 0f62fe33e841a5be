/*
 * Opens the pot for Abel: once the lid is let go at or beyond targetX, it becomes inactive and
 * sets his IsLitOpen.
 */
namespace Tamsel;

/// <summary>The lid of the sauce pot, which slides off to the right.</summary>
public sealed class Level178PotLit : SlidingUnit
{
    public float targetX = 4;
    public Level178Abel abel = null!;

    private bool isOpened;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        // Worked out anew on each move, so a lid slid back before release stays shut.
        return isOpened = Transform.LocalPosition.X >= targetX;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (isOpened)
        {
            IsInactive = abel.IsLitOpen = true;
            Get<NoiseDead>()!.Dead(1, 0, false);
            SoundManager.Instance.PlaySE("Solved2");
        }
    }
}
