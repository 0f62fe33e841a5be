namespace Tamsel;

/// <summary>A torch on the wall that the knight's fire lights for good.</summary>
public sealed class Level55Torch : SceneComponent
{
    public BoxCollider col = null!;
    public SceneObject fire = null!;

    /// <summary>The hole that it makes in the darkness.</summary>
    public SceneObject mask = null!;

    public bool IsLighting { get; private set; }

    public void Light() => IsLighting = fire.Active = mask.Active = true;
}
