namespace Tamsel;

/// <summary>A torch that answers an arrow with the action 0 of its unit.</summary>
public sealed class Level30Torch : ArrowTarget
{
    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        Get<Unit>()!.StartAction(0, null);
    }
}
