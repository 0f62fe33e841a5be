namespace Tamsel;

/// <summary>A floor that bears the mage once his feet are above it. Until then he passes in front of it, so that no shelf snags him and no table
/// comes down on his hat.</summary>
public sealed class OneWayFloor : SceneComponent
{
    /// <summary>His feet must come this near to its top.</summary>
    private const float CatchDepth = 0.1f;

    /// <summary>A rising table may press so far into his feet and still bear him.</summary>
    private const float LoseDepth = 0.6f;

    private BoxCollider surface => field ??= Get<BoxCollider>()!;

    private Transform feet => field ??= World.FindAll<IceTowerMage>().First().Transform;

    protected override void FixedStep()
    {
        float depth = surface.Bounds.Max.Y - feet.Position.Y;
        if (surface.Trigger ? depth < CatchDepth : depth > LoseDepth)
        {
            surface.Trigger = !surface.Trigger;
        }
    }
}
