namespace Tamsel;

/// <summary>The parlour with the jewel box. The close-up only opens the box: the level ends when its gem is put into the door.</summary>
public sealed class Level244Controller : MansionDoorPuzzleController
{
    /// <summary>The box as it stands in the room, before and after.</summary>
    public SceneObject jewelBoxClose = null!;
    public SceneObject jewelBoxOpen = null!;
    public DoorPuzzleStand stand = null!;
    public CloseButton closeButton = null!;

    public void BackToRoom()
    {
        if (!level.disableInput) // the back key is not locked with the input
        {
            level.EndDrag();
            StartRoutine(CoLeaveBox());
        }
    }

    public void SetJewelBoxOpen() => StartRoutine(CoJewelBoxOpen());

    protected override void StartStep() => closeButton.OnPressed = BackToRoom;

    private IEnumerator CoLeaveBox()
    {
        level.SetInputState(false);
        level.PlaySound("Popup");

        // A wheel that settles on a code during the fade opens the box, and the box then leads back by itself.
        yield return fade.CoFadeOut(FadeTime);
        bool isOpening = !closeButton.Object.Active;
        (world.Active, puzzle.Object.Active) = (!isOpening, isOpening);
        yield return fade.CoFadeIn(FadeTime);
        if (!isOpening)
        {
            level.SetInputState(true);
            stand.IsInactive = false;
        }
    }

    private IEnumerator CoJewelBoxOpen()
    {
        level.SetInputState(false);
        yield return CoBackToRoom(() => (jewelBoxClose.Active, jewelBoxOpen.Active) = (false, true));
        level.SetInputState(true);
    }
}
