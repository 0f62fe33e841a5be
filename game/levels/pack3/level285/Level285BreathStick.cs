namespace Tamsel;

/// <summary>The pipe through which Pepe blows on the fire, once water and powder are in the pot.</summary>
public sealed class Level285BreathStick : DragAndDropOrderUnit
{
    /// <summary>The point of it that must reach Pepe.</summary>
    public Transform center = null!;
    public Level285Controller controller = null!;

    protected override bool IsRoaming => true;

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
