namespace Tamsel;

/// <summary>The heart on the spider's back, which only a reflected arrow can hit.</summary>
public sealed class Level310EnemyArrowTarget : SceneComponent
{
    public Level310Enemy enemy = null!;

    protected override void TriggerEnterStep(Collider other)
    {
        if (other.Object.Tag == "Arrow2")
        {
            other.Object.Destroy();
            enemy.Dead();
        }
    }
}
