namespace Tamsel;

/// <summary>A torch that touches the King passes into his hand, whichever of the two is carried to the other.</summary>
public sealed class Level249KingTorchTarget : DraggableTorchTarget
{
    public DraggableTorch torch = null!;

    private Level249King King => Get<Level249King>()!;

    public override void OnFire(DraggableTorch torch)
    {
        if (!King.HasTorch)
        {
            King.GetTorch();
            King.level.CancelDrag(torch);
            torch.Object.Active = false;
        }
    }

    protected override void FrameStep()
    {
        if (King.IsDragging && torch.fireCol.Bounds.Overlaps(col.Bounds))
        {
            OnFire(torch);
        }
    }
}
