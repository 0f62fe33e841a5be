/*
 * Enlarges the jug and puts it on the Default layer while it is dragged, then on release either
 * pours it into the pot and hides it or ends the drag in the ordinary way.
 */
namespace Tamsel;

/// <summary>The jug, which fills the pot once.</summary>
public sealed class Level285WaterPot : DragAndDropOrderUnit
{
    public Level285Controller controller = null!;
    public float dragScale = 1.5f;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        GameController.Instance.SortSprites(Object, SortingLayer.Default, dragOrder);
        Transform.LocalScale = new Vector3(dragScale);
    }

    public override void EndDrag()
    {
        Transform.LocalScale = Vector3.One;
        // A pot that already holds water refuses the jug.
        if (!level.IsPausing && !controller.IsWaterInPot && IsIntersects(controller.potCol))
        {
            controller.PourWater();
            EndDragNoSound();
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
        }

        GameController.Instance.SortSprites(Object, SortingLayer.Bg, defaultOrder);
    }
}
