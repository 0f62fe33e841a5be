namespace Tamsel;

/// <summary>The coin on its way to the merchant, who gives the bow for it.</summary>
public sealed class Level17Coin : DragInstanceUnit
{
    public override void AnimCallback() => LevelComplete();
}
