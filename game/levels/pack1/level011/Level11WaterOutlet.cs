namespace Tamsel;

/// <summary>Where the water comes from. A finger holds it shut, and it squirts.</summary>
public sealed class Level11WaterOutlet : DragAndDropUnit
{
    public Level11Water water = null!;

    public override void StartDrag(Vector3 point, Vector3 offset) => PlayAnim("Held");

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag()
    {
    }

    /// <summary>A dialog may take the finger away without a word.</summary>
    protected override void FrameStep()
    {
        bool isHeld = level.draggingUnit == this;
        if (water.IsReducingWaterfall && !isHeld)
        {
            PlayAnim("Default");
        }

        water.IsReducingWaterfall = isHeld;
    }
}
