namespace Tamsel;

/// <summary>The lantern that waits for the <see cref="CorridorKing"/>. He takes it when he comes near, or when it is brought to him.</summary>
public sealed class TableLantern : DragAndDropUnit
{
    public CorridorKing king = null!;

    public TableLantern() => (interaction, IsBackToPosition, FixedOrder) = (Interaction.Drag, true, true);

    public override void EndDrag()
    {
        if (!level.IsPausing && IsIntersects(king.lanternDetectCol))
        {
            IsDragging = false;
            king.TakeFromTable();
        }
        else
        {
            base.EndDrag();
        }
    }
}
