namespace Tamsel;

/// <summary>A finger that drags a thing.</summary>
public sealed class MultiTouchNode(int fingerId, Unit unit)
{
    public int fingerId { get; } = fingerId;

    public Unit unit { get; } = unit;

    /// <summary>The offset from the finger to the unit.</summary>
    public Vector3 offset { get; set; }
}
