namespace Tamsel;

/// <summary>The breath of <see cref="Gil"/>. It is used up by the first unlit <see cref="FireArrow"/> that flies through it.</summary>
public class GilFire : Fire
{
    protected override void TriggerEnterStep(Collider other)
    {
        if (!IsDead && other.Object.Tag == "Arrow" && other.Get<FireArrow>() is { IsFired: false } arrow)
        {
            arrow.OnFire();
            Dead();
        }
    }
}
