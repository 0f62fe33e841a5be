namespace Tamsel;

/// <summary>A finger that drags a thing.</summary>
public sealed class MultiTouchNode(int fingerId, Unit unit)
{
    public int fingerId { get; } = fingerId;

    public Unit unit { get; } = unit;

    /// <summary>The way from the finger to the thing.</summary>
    public Vector3 offset { get; set; }
}
