namespace Tamsel;

/// <summary>The king takes a torch that is brought to him.</summary>
public sealed class Level236KingTorchTarget : DraggableTorchTarget
{
    public Level236King king = null!;

    public override void OnFire(DraggableTorch torch)
    {
        if (!king.HasTorch)
        {
            king.GetTorch();
            king.level.CancelDrag(torch);
        }
    }
}
