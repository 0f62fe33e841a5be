namespace Tamsel;

/// <summary>A torch that touches the King passes into his hand.</summary>
public sealed class Level249KingTorchTarget : DraggableTorchTarget
{
    public override void OnFire(DraggableTorch torch)
    {
        if (Get<Level249King>() is { HasTorch: false } king)
        {
            king.GetTorch();
            king.level.CancelDrag(torch);
            torch.Object.Active = false;
        }
    }
}
