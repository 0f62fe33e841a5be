namespace Tamsel;

/// <summary>A floating flame. It goes along with a cold arrow that flies through it, and no hero may touch it.</summary>
public sealed class Wisp : SceneComponent
{
    public bool IsDead { get; private set; }

    public void Dead()
    {
        IsDead = true;
        Object.Destroy();
    }

    protected override void TriggerEnterStep(Collider other)
    {
        if (IsDead)
        {
            return;
        }

        if (other.Object.Tag == "Arrow" && other.Get<FireArrow>() is { IsFired: false } arrow)
        {
            arrow.OnFire();
            Dead();
        }
        else if (other.Object.Tag == "Player")
        {
            other.Get<MineUnit>()?.Dead();
        }
    }
}
