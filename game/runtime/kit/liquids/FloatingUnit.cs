namespace Tamsel;

/// <summary>A thing that stands in water until it is lifted out.</summary>
public class FloatingUnit : DragAndDropUnit
{
    /// <summary>How much of it is under water: 1 is all.</summary>
    public float faderValue;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetFader(0);
    }

    public override void EndDrag()
    {
        base.EndDrag();
        SetFader(faderValue);
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        SetFader(faderValue);
    }
}
