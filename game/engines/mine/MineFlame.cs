namespace Tamsel;

/// <summary>An open flame, which no hero may touch.</summary>
public sealed class MineFlame : SceneComponent
{
    protected override void TriggerEnterStep(Collider other)
    {
        // the box by which fingers take a hero is a trigger, and has corners where he has none
        if (other.Object.Tag == "Player" && !other.Trigger)
        {
            other.Get<MineUnit>()?.Dead();
        }
    }
}
