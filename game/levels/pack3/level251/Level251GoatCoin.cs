namespace Tamsel;

/// <summary>A coin that can be taken only where the King's lantern reaches.</summary>
public sealed class Level251GoatCoin : GoatCoin
{
    public Lantern lantern = null!;

    public override bool Detect() =>
        lantern.Object.Active && Vector3.Distance(Transform.Position, lantern.Transform.Position) <= lantern.maskSizeRange.Y && base.Detect();
}
