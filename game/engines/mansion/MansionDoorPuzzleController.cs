namespace Tamsel;

/// <summary>A door puzzle that is solved in the room itself: the door opens without a fade.</summary>
public class MansionDoorPuzzleController : DoorPuzzleController
{
    public override void Complete(float doorTime) => StartRoutine(CoComplete2(doorTime));

    private IEnumerator CoComplete2(float doorTime)
    {
        StopMusicAndInput();
        yield return 0.5f;
        yield return CoOpenDoorAndWin(doorTime);
    }
}
