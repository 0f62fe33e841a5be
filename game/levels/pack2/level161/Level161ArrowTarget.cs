namespace Tamsel;

/// <summary>Something that Abel can be thrown at in the last battle.</summary>
public abstract class Level161ArrowTarget : SceneComponent
{
    /// <summary>Where he flies to, and where the mark is shown.</summary>
    public Transform lockOnPos = null!;
    public float lockOnScale = 1;

    public virtual bool IsTarget => true;

    /// <summary>Returns whether the target takes Abel over; if not, he falls.</summary>
    public virtual bool OnAbelHit(Level161AbelArrow arrow)
    {
        arrow.bowController.lockOn.Active = false;
        return false;
    }
}
