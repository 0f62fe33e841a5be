namespace Platform.Physics;

/// <summary>All that can touch each other in a world.</summary>
internal sealed class Simulation
{
    public List<Collider> Colliders { get; } = [];
}
