namespace Tamsel;

/// <summary>A thing that stands in rising water until it is lifted out.</summary>
public class WaterTarget : DragAndDropUnit
{
    /// <summary>The surface heights at which the water reaches its feet and covers it, at its start position. They move with the unit.</summary>
    public Vector2 waterYRange;

    /// <summary>The surface.</summary>
    public Transform water = null!;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetFader(0);
    }

    protected override void FrameStep()
    {
        if (!IsDragging)
        {
            float depth = water.Position.Y - waterYRange.X - (Transform.LocalPosition.Y - defaultPos.Y);
            SetFader(Math.Clamp(depth / (waterYRange.Y - waterYRange.X), 0, 1));
        }
    }
}
