namespace Tamsel;

/// <summary>Something that a <see cref="WeightObjectChecker"/> can weigh. Its collider lies on the physics layer "Unit".</summary>
public sealed class WeightObject : SceneComponent
{
    public Collider? col;
    public int weight;

    /// <summary>Whether its weight counts.</summary>
    public bool IsWeightActive { get; set; } = true;
}
