namespace Tamsel;

/// <summary>The torch on the floor, which Pepe takes wherever he is.</summary>
public sealed class Level332DraggingTorch : DragAndDropOrderUnit
{
    public Level332Controller controller = null!;

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(controller.pepe.col!))
        {
            IsDragging = false;
            controller.pepe.SetTorch();
            Object.Active = false;
        }
        else
        {
            base.EndDrag();
        }
    }
}
