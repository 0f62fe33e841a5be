namespace Tamsel;

/// <summary>A button in the scene that fires when the finger is lifted over it. It needs <c>interaction="Drag"</c>.</summary>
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
