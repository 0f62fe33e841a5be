using Quorvik.Module;

namespace Tamsel;

/// <summary>The frame of a puzzle behind a door: it fades from the room to the close-up, and when that is solved back to the room, where the door
/// opens and the level is won. It stands on an object that is never hidden; the template DoorPuzzleFrame has it all wired. The cast may answer
/// through <see cref="PuzzleShow"/>: "CloseUp" and "Room" begin in the dark of the fades, "DoorOpens" with the door, and the victory waits for
/// the end of that one.</summary>
public class DoorPuzzleController : SceneComponent
{
    /// <summary>The room.</summary>
    public SceneObject world = null!;

    /// <summary>Its object is the close-up, hidden at the start.</summary>
    public DoorPuzzle puzzle = null!;

    public FadeCanvas fade = null!;

    /// <summary>Has the state "Open". Only a controller with an ending of its own may do without.</summary>
    public SimpleAnimationController? doorAnim;

    /// <summary>Nothing, or a piece of the room before the puzzle and what takes its place after it.</summary>
    public List<SceneObject> startAndEndImages = [];

    protected const float FadeTime = 0.5f;

    private Routine? leaving;

    /// <summary>The stand that has opened the close-up.</summary>
    internal DoorPuzzleStand? stand { get; set; }

    protected static Level level => GameController.Instance.level;

    public void StartPuzzle() => StartRoutine(CoStartPuzzle());

    /// <summary>Steps back into the room and leaves the puzzle as it is. For the back key and for close buttons.</summary>
    public void ClosePuzzle()
    {
        if (puzzle.Object.Active && level.MayStepBack())
        {
            leaving = StartRoutine(CoClosePuzzle());
        }
    }

    public virtual IEnumerator CoStartPuzzle() => CoOpenCloseUp(null);

    /// <param name="doorTime">Seconds from the opening of the door to the victory.</param>
    public virtual void Complete(float doorTime) => StartRoutine(CoComplete(doorTime));

    /// <summary>A move that ends while the player steps back may still solve the puzzle. The ending then takes the place of that step.</summary>
    internal void StayInCloseUp()
    {
        if (leaving is { IsOver: false } && puzzle.Object.Active)
        {
            leaving.Stop();
            fade.fade.Object.Active = false;
        }
    }

    /// <summary>The whole way into the close-up, with its sound and the lock of the input.</summary>
    /// <param name="inTheDark">What else changes unseen.</param>
    protected IEnumerator CoOpenCloseUp(Action? inTheDark)
    {
        SoundManager.Instance.PlaySE("OpenDoor");
        level.SetInputState(false);
        yield return CoFadeTo(isCloseUp: true, inTheDark);
        level.SetInputState(true);
    }

    /// <summary>Only the two fades from the close-up to the room.</summary>
    /// <param name="inTheDark">What else changes unseen.</param>
    protected IEnumerator CoBackToRoom(Action? inTheDark = null) => CoFadeTo(isCloseUp: false, inTheDark);

    /// <summary>How every ending begins.</summary>
    protected static void StopMusicAndInput()
    {
        SoundManager.Instance.StopBGM();
        level.SetInputState(false);
    }

    protected void OpenDoor()
    {
        GameController.Instance.SoundAndVibration("Door", Vibration.Mode.Nope);
        doorAnim!.PlayAnimSimple("Open", isHandleInputState: false);
        level.Announce("DoorOpens");
    }

    /// <summary>Opens the door and wins the level.</summary>
    protected IEnumerator CoOpenDoorAndWin(float doorTime)
    {
        OpenDoor();
        yield return doorTime;
        while (level.IsShowing("DoorOpens"))
        {
            yield return null;
        }

        level.Complete();
    }

    protected void ShowEndImage()
    {
        if (startAndEndImages is [SceneObject start, SceneObject end, ..])
        {
            (start.Active, end.Active) = (false, true);
        }
    }

    /// <summary>The room's owner laughs, and the level ends on a picture of somebody crying.</summary>
    /// <param name="victim">Who is hidden.</param>
    /// <param name="crying">What is shown instead.</param>
    protected IEnumerator CoEndInTears(SceneObject victim, SceneObject crying)
    {
        level.PlaySEInList("Laugh");
        yield return fade.CoFadeOut(1);
        (victim.Active, crying.Active) = (false, true);
        yield return 0.2f;
        SoundManager.Instance.StopBGM();
        yield return fade.CoFadeIn(0.8f);
        level.CompleteWithDarkSound();
    }

    private IEnumerator CoComplete(float doorTime)
    {
        StopMusicAndInput();
        yield return 0.5f;
        yield return CoBackToRoom(ShowEndImage);
        yield return CoOpenDoorAndWin(doorTime);
    }

    private IEnumerator CoClosePuzzle()
    {
        level.SetInputState(false);
        SoundManager.Instance.PlaySE("Popup");
        yield return CoBackToRoom();
        stand?.IsInactive = false;
        level.SetInputState(true);
    }

    private IEnumerator CoFadeTo(bool isCloseUp, Action? inTheDark)
    {
        yield return fade.CoFadeOut(FadeTime);
        (world.Active, puzzle.Object.Active) = (!isCloseUp, isCloseUp);
        inTheDark?.Invoke();
        level.Announce(isCloseUp ? "CloseUp" : "Room");
        yield return fade.CoFadeIn(FadeTime);
    }
}
