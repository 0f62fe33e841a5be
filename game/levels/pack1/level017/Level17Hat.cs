namespace Tamsel;

/// <summary>The hat on its way to the merchant, who pays a coin for it and has it on sale a moment later.</summary>
public sealed class Level17Hat : DragInstanceUnit
{
    public SceneObject coin = null!;
    public SceneObject shopHat = null!;
    public Level17Bow bow = null!;

    public override void AnimCallback()
    {
        coin.Active = true;
        shopHat.Active = true;
        bow.HasCoin = true;
    }
}
