namespace Tamsel;

/// <summary>A fireball for rooms with ghosts as well as ice and wheels. It bursts where it hits.</summary>
public sealed class IceTowerSpell : IceTowerFireball
{
    public SceneObject burst = null!;

    protected override bool CheckHit()
    {
        bool isHit = base.CheckHit() || HitListedTarget();
        if (isHit)
        {
            GameController.Instance.ShowParticle(burst, Transform.Position);
        }

        return isHit;
    }
}
