namespace Tamsel;

/// <summary>The gallery: its puzzle can be left for a look at the walls, and the door shows it as it was left.</summary>
public sealed class Level241Controller : DoorPuzzleController
{
    public FourPictureGame pictureGame = null!;
    public FourPictureGame pictureGameOnDoor = null!;
    public CloseButton closeButton = null!;

    public void BackToRoom()
    {
        level.EndDrag();
        ShowOnDoor();
        ClosePuzzle();
    }

    public override void Complete(float doorTime)
    {
        ShowOnDoor();
        base.Complete(doorTime);
    }

    protected override void StartStep() => closeButton.OnPressed = BackToRoom;

    private void ShowOnDoor() => pictureGameOnDoor.CopyState(pictureGame);
}
