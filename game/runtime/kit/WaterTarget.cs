using System.Numerics;
using Platform.Scene;

namespace Tamsel;

/// <summary>A thing that stands in rising water until it is lifted out.</summary>
public class WaterTarget : DragAndDropUnit
{
    /// <summary>The heights at which the water reaches its feet and covers it.</summary>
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
            SetFader(Math.Clamp((water.Position.Y - waterYRange.X) / (waterYRange.Y - waterYRange.X), 0, 1));
        }
    }
}
