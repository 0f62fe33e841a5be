namespace Tamsel;

/// <summary>The gallery: its puzzle can be left for a look at the walls, and the door shows it as it was left.</summary>
public sealed class Level241Controller : DoorPuzzleController
{
    public DoorPuzzleStand stand = null!;
    public FourPictureGame pictureGame = null!;
    public FourPictureGame pictureGameOnDoor = null!;
    public CloseButton closeButton = null!;

    public void BackToRoom()
    {
        level.EndDrag();
        if (!level.disableInput) // the dropped piece may have solved the puzzle
        {
            StartRoutine(CoLeavePuzzle());
        }
    }

    public override void Complete(float doorTime)
    {
        ShowOnDoor();
        base.Complete(doorTime);
    }

    protected override void StartStep() => closeButton.OnPressed = BackToRoom;

    private void ShowOnDoor() => pictureGameOnDoor.CopyState(pictureGame);

    private IEnumerator CoLeavePuzzle()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Popup");
        yield return CoBackToRoom(ShowOnDoor);
        level.SetInputState(true);
        stand.IsInactive = false;
    }
}
