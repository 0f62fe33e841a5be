namespace Tamsel;

/// <summary>A card for a sum of pictures.</summary>
public sealed class IllustSumPuzzlePiece : DragAndDropUnit
{
    /// <summary>Which picture it shows.</summary>
    public int id;

    /// <summary>Its raised edge, which is seen while it lies in no slot.</summary>
    public SceneObject thickness = null!;

    public IllustSumPuzzlePiece() => (interaction, FixedOrder) = (Interaction.Drag, true);

    public IllustSumPuzzle contoller { get; set; } = null!;

    public void SetSlot(IllustSumPuzzleSlot slot)
    {
        slot.piece = this;
        Transform.Position = slot.Transform.Position;
        thickness.Active = false;
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        contoller.StartDrag(this);
        thickness.Active = true;
        GameController.Instance.SortSprites(Object, contoller.NextOrder());
    }

    public override void EndDrag()
    {
        base.EndDrag();
        if (level.IsPausing || !contoller.EndDrag(this))
        {
            Uncover(contoller.pieces);
        }
    }
}
