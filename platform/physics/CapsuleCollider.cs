using System.Numerics;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>A rectangle with two round ends, as heroes have who slide over steps.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector2? Size;

    public override Box Area => AreaOf(Size);
}
