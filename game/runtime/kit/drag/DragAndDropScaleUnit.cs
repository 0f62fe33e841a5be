namespace Tamsel;

/// <summary>A dragged thing whose size follows its height, as if it went into the distance.</summary>
public class DragAndDropScaleUnit : DragAndDropUnit
{
    /// <summary>Its lowest and highest local y.</summary>
    public Vector2 moveYRange;

    /// <summary>Its scale at these two heights.</summary>
    public Vector2 scaleRange;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        UpdateScale();
        return isOver;
    }

    public void UpdateScale()
    {
        float y = Math.Clamp(Transform.LocalPosition.Y, moveYRange.X, moveYRange.Y);
        Transform.LocalPosition = Transform.LocalPosition with { Y = y };
        Transform.LocalScale = new Vector3(float.Lerp(scaleRange.X, scaleRange.Y, (y - moveYRange.X) / (moveYRange.Y - moveYRange.X)));
    }
}
