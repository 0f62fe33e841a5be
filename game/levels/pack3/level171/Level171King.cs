namespace Tamsel;

/// <summary>A tap on him, or on the thought above him, opens or closes his daydream.</summary>
public sealed class Level171King : Unit
{
    public Level171Balloon balloon = null!;

    public override bool Detect()
    {
        balloon.SwitchShow();
        return base.Detect();
    }
}
