namespace Tamsel;

/// <summary>The thing in a room whose tap opens the close-up of the door puzzle. It takes no second tap, unless the player steps back
/// into the room.</summary>
public class DoorPuzzleStand : Unit
{
    /// <summary>A <see cref="DevilsBoardPuzzleController"/> fills it in by itself.</summary>
    public DoorPuzzleController? controller;

    public DoorPuzzleStand() => interaction = Interaction.Touch;

    public override bool Detect()
    {
        IsInactive = true;
        controller!.stand = this;
        controller.StartPuzzle();
        return base.Detect();
    }
}
