namespace Tamsel;

/// <summary>The pipe through which Pepe blows on the fire, once water and powder are in the pot.</summary>
public sealed class Level285BreathStick : DragAndDropOrderUnit
{
    /// <summary>The point of it that must reach Pepe.</summary>
    public Transform center = null!;
    public Level285Controller controller = null!;

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        Roam(point, offset);
        return false;
    }

    public override void EndDrag()
    {
        if (!level.IsPausing && controller.pepeCol.Bounds.Contains(center.Position))
        {
            if (controller.IsWaterInPot && controller.IsPowderInPot)
            {
                controller.StartBreatch();
                return;
            }

            level.Announce("TooEarly");
        }

        base.EndDrag();
    }
}
