namespace Tamsel;

/// <summary>Pepe's cage, which a touch only rattles.</summary>
public sealed class Level219Cage : Unit
{
    public ShakeController shake = null!;

    public override bool Detect()
    {
        shake.StartShake(0.2f, 0.05f);
        PlaySound("Denied");
        level.Announce("Rattled");
        return base.Detect();
    }
}
