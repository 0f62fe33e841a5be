namespace Tamsel;

/// <summary>Abel after Dalua has taken off: dropped on him, he starts the ending.</summary>
public sealed class Level54Knight2 : DragAndDropOrderUnit
{
    public BoxCollider targetCol = null!;

    public override void EndDrag()
    {
        if (IsIntersects(targetCol))
        {
            ((Level54)level).SetState(3);
        }
        else
        {
            base.EndDrag();
        }
    }
}
