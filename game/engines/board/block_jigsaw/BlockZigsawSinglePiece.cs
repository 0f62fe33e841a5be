namespace Tamsel;

/// <summary>One cell of a <see cref="BlockZigsawPiece"/>, by which the whole piece is dragged.</summary>
public class BlockZigsawSinglePiece : DragAndDropUnit
{
    public SpriteRenderer sr = null!;

    /// <summary>A little larger than the cell, and behind all cells of the piece.</summary>
    public SpriteRenderer outline = null!;

    public BlockZigsawSinglePiece() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public BlockZigsawPiece container { get; private set; } = null!;

    public void Init(BlockZigsawPiece container) => (this.container, IsInactive) = (container, false);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        container.puzzle.Lift(container);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        container.MoveTo(point + offset + draggingOffset - (Transform.Position - container.Transform.Position));
        return false;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        container.puzzle.Drop(container);
    }
}
