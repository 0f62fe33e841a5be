namespace Tamsel;

/// <summary>A place that answers a <see cref="DraggableTorch"/>.</summary>
public class DraggableTorchTarget : SceneComponent
{
    public BoxCollider col = null!;

    /// <summary>Called in each frame in which the head of the torch is here, whether it burns or not.</summary>
    public virtual void OnFire(DraggableTorch torch)
    {
    }
}
