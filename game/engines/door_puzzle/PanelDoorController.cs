namespace Tamsel;

/// <summary>A door puzzle that opens with a tap on the door's panel, for engines that only tell whether they are solved. Besides the states
/// of its base it announces "Solved", while the close-up is still seen.</summary>
public abstract class PanelDoorController : DoorPuzzleController
{
    public BoxCollider panelCol = null!;

    private bool isCompleting;

    public enum State
    {
        Room,
        Switching,
        Puzzle,
        Completing,
    }

    public State state => isCompleting ? State.Completing : fade.fade.Object.Active ? State.Switching : world.Active ? State.Room : State.Puzzle;

    protected abstract bool IsSolved { get; }

    protected override void FrameStep()
    {
        if (state == State.Room && !level.disableInput && GameController.Instance.IsTouchDown(panelCol))
        {
            StartRoutine(CoShowPuzzle());
        }
        else if (state is State.Puzzle or State.Room && IsSolved) // the back key may have dropped the last piece and left
        {
            StartRoutine(CoComplete());
        }
    }

    private IEnumerator CoShowPuzzle()
    {
        GameController.Instance.VibrationPop();
        return CoStartPuzzle();
    }

    private IEnumerator CoComplete()
    {
        isCompleting = true;
        StopMusicAndInput();
        SoundManager.Instance.PlaySE("Solved2");
        level.Announce("Solved");
        yield return 0.5f;
        yield return CoBackToRoom(ShowEndImage);
        OpenDoor();
        while (doorAnim!.NormalizedTime < 1 || level.IsShowing("DoorOpens"))
        {
            yield return null;
        }

        level.Complete();
    }
}
