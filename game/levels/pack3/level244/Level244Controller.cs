namespace Tamsel;

/// <summary>The parlour with the jewel box. The close-up only opens the box: the level ends when its gem is put into the door.</summary>
public sealed class Level244Controller : MansionDoorPuzzleController
{
    /// <summary>The box as it stands in the room, before and after.</summary>
    public SceneObject jewelBoxClose = null!;
    public SceneObject jewelBoxOpen = null!;
    public CloseButton closeButton = null!;

    public void BackToRoom() => ClosePuzzle();

    public void SetJewelBoxOpen() => StartRoutine(CoJewelBoxOpen());

    protected override void StartStep() => closeButton.OnPressed = BackToRoom;

    private IEnumerator CoJewelBoxOpen()
    {
        level.SetInputState(false);
        yield return CoBackToRoom(() => (jewelBoxClose.Active, jewelBoxOpen.Active) = (false, true));
        level.SetInputState(true);
    }
}
