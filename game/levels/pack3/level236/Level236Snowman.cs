namespace Tamsel;

/// <summary>The snowman in the frozen picture blows away a torch that the king does not hold.</summary>
public sealed class Level236Snowman : DraggableTorchTarget
{
    public override void OnFire(DraggableTorch torch)
    {
        torch.level.EndDrag();
        Get<ClipPlayer>()!.Play("Blow");
        torch.level.Announce("Blown");
    }
}
