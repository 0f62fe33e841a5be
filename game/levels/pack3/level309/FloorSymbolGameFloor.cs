namespace Tamsel;

/// <summary>A plate of the <see cref="FloorSymbolGame"/>.</summary>
public sealed class FloorSymbolGameFloor : SceneComponent
{
    /// <summary>The number of its symbol.</summary>
    public int id;
    public SpriteRenderer sprite = null!;
    public CircleCollider col = null!;

    /// <summary>Its wire to the dial and its glow, shown while somebody stands on it.</summary>
    public SceneObject line = null!;
    public SceneObject floorActive = null!;

    public void SetOn(bool on) => line.Active = floorActive.Active = on;
}
