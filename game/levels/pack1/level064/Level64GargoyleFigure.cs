/*
 * Lets a mask be dragged into a slot of the blind or left anywhere else. Lifting it empties its
 * slot in the controller first, so it can be dropped back into the same one.
 */
namespace Tamsel;

/// <summary>A mask of a gargoyle's face. It stays wherever it is put.</summary>
public sealed class Level64GargoyleFigure : DragAndDropUnit
{
    public Level64StandController controller = null!;
    public SpriteRenderer figure = null!;

    public int id { get; private set; }

    public void InitFigure(int faceId, Sprite face) => (id, figure.Sprite) = (faceId, face);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        level.SortSprites(Object, Common.DRAGGING_SPRITE_ORDER);
        controller.RemoveFigure(this);
    }

    public override void EndDrag()
    {
        // FindIndex gives -1 outside the slots, and SetFigure refuses a filled one; either way the
        // mask stays where it was dropped.
        if (controller.targetCols.FindIndex(slot => slot.Bounds.Contains(Transform.Position)) is not (>= 0 and int slot) || !controller.SetFigure(this, slot))
        {
            Uncover(controller.figures);
        }

        controller.SortFigures();
    }
}
