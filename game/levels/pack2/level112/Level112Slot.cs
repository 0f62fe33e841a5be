namespace Tamsel;

/// <summary>A place for a tablet in the sphinx's sum.</summary>
public sealed class Level112Slot : SceneComponent
{
    /// <summary>Its place in the controller's list.</summary>
    public int idx;
    public BoxCollider col = null!;
}
