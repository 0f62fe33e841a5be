namespace Tamsel;

/// <summary>The road of the mage: he needs the staff from the chest to get past the skeleton.</summary>
public sealed class Level63TileGameController : TileRoad
{
    public ClipPlayer mage = null!;
    public ClipPlayer skelton = null!;

    protected override ClipPlayer Walker => mage;

    protected override ClipPlayer Foe => skelton;

    protected override string UnarmedMove => "MoveNoStick";
}
