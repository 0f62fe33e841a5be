using System.Numerics;
using Platform.Draw;

namespace Platform.Physics;

/// <summary>A circle. Without a radius it is as large as the picture, halfway between its width and its height.</summary>
public sealed class CircleCollider : Collider
{
    public float? Radius;

    public override Box Area
    {
        get
        {
            Box area = AreaOf(Radius is { } radius ? new Vector2(2 * radius) : null);
            Vector2 half = new((area.Size.X + area.Size.Y) / 4);
            return new Box(area.Center - half, area.Center + half);
        }
    }
}
