namespace Tamsel;

/// <summary>A torch whose fire is good for one spell.</summary>
public sealed class Level123Torch : SceneComponent
{
    public LineSnapPoint snapPoint = null!;
    public SceneObject fire = null!;

    public void Dead()
    {
        snapPoint.IsActive = false;
        fire.Active = false;
    }
}
