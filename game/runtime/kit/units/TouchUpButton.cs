namespace Tamsel;

/// <summary>A button in the scene. It counts when the finger leaves it, unless that has slipped off; its interaction is to be dragged.</summary>
public class TouchUpButton : DragAndDropUnit
{
    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag()
    {
        IsDragging = false;
        if (!level.IsPausing && col!.Bounds.Contains(level.TouchPosition()))
        {
            Detect();
        }
    }
}
