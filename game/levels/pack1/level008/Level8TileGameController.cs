namespace Tamsel;

/// <summary>The road of the knight: he needs the sword from the chest to get past the goblin.</summary>
public sealed class Level8TileGameController : TileRoad
{
    public ClipPlayer knight = null!;
    public ClipPlayer goblin = null!;

    protected override ClipPlayer Walker => knight;

    protected override ClipPlayer Foe => goblin;

    protected override string UnarmedMove => "MoveNoSword";
}
