namespace Tamsel;

/// <summary>The crow admiral. The goal stops when he comes, and the sea only when he is beaten.</summary>
public sealed class Level268Boss : Level267CrowBoss
{
    public AutoScroll goalScroll = null!;
    public AutoScroll bgScroll = null!;

    public override void Appear()
    {
        goalScroll.IsScrolling = false;
        base.Appear();
    }

    protected override void OnLeave() => bgScroll.IsScrolling = false;
}
