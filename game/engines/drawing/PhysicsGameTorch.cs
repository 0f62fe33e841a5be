using Tamsel;

namespace Tracewell;

/// <summary>A spot at which a stroke may begin. It lies below the drawing manager and owns one stroke at a time.</summary>
public sealed class PhysicsGameTorch : SceneComponent
{
    public BoxCollider col = null!;

    /// <summary>Shows what is left of its stroke's length.</summary>
    public Gauge? gauge;

    public Skarn_Drawing? drawing { get; set; }
}
