namespace Tamsel;

/// <summary>The place of a torch on the wall. Fire passes between that torch and a carried one, either way.</summary>
public class MansionTorch : DraggableTorchTarget
{
    public DraggableTorch draggableTorch = null!;

    public override void OnFire(DraggableTorch torch)
    {
        if (torch.IsFired != draggableTorch.IsFired)
        {
            (torch.IsFired ? draggableTorch : torch).UpdateFire(true);
        }
    }
}
