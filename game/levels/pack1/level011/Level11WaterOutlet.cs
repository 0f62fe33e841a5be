namespace Tamsel;

/// <summary>Where the water comes from. A finger holds it shut, and it squirts.</summary>
public sealed class Level11WaterOutlet : DragAndDropUnit
{
    public Level11Water water = null!;

    public override void StartDrag(Vector3 point, Vector3 offset) => SetHeld(true);

    public override bool UpdateDrag(Vector3 point, Vector3 offset) => false;

    public override void EndDrag() => SetHeld(false);

    private void SetHeld(bool isHeld)
    {
        water.IsReducingWaterfall = isHeld;
        PlayAnim(isHeld ? "Held" : "Default");
    }
}
