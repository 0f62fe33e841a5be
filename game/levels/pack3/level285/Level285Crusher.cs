namespace Tamsel;

/// <summary>The mortar, which can be carried to the pot once the flower in it is powder.</summary>
public sealed class Level285Crusher : DragAndDropOrderUnit
{
    public Level285Controller controller = null!;
    public BoxCollider bodyCol = null!;

    public override void EndDrag()
    {
        if (level.IsPausing || controller.IsPowderInPot || !bodyCol.Bounds.Overlaps(controller.potCol.Bounds))
        {
            base.EndDrag();
            return;
        }

        controller.PutPowderInPot();
        EndDragNoSound();
        controller.flower.Object.Active = Object.Active = false;
    }
}
