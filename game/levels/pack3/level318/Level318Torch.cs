namespace Tamsel;

/// <summary>One of the torches that must be lit in a fixed order.</summary>
public sealed class Level318Torch : FireTarget
{
    public Level318Controller controller = null!;

    /// <summary>Its place in that order, from 0.</summary>
    public int index;

    public override void OnFire()
    {
        if (!IsFired)
        {
            base.OnFire();
            controller.OnFire(this);
        }
    }
}
