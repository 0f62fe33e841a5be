namespace Tamsel;

/// <summary>A friend who needs no more light once the spell has been cast.</summary>
public abstract class Level329Helper : Level329Character
{
    public override void ReceiveOrb()
    {
        if (controller.IsFinal)
        {
            level.PlaySEInList("Cancel");
        }
        else
        {
            base.ReceiveOrb();
        }
    }

    public override void ShowOrbTarget(bool on) => base.ShowOrbTarget(on && !controller.IsFinal);
}
